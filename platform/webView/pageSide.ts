/** A message of the page's side of the web view: see `pageShim.js`. */
export type Told = {
  webView: string;
  page: string;
  kind:
    | 'start'
    | 'content'
    | 'load'
    | 'place'
    | 'there'
    | 'back'
    | 'move'
    | 'goBack'
    | 'leave'
    | 'message'
    | 'ask'
    | 'link'
    | 'backKey'
    | 'call'
    | 'drawing';
  url: string;
  title: string;
  /** The browser's name for the entry of its history, if it gives one. */
  entry?: string;
  status: number;
  isPrepared: boolean;
  data: string;
  isReplacing: boolean;
  /** Whether going back loads another document. */
  isLoading: boolean;
  /** The number of steps back: browsers skip those that the user hasn't made. */
  steps: number;
  drawing: PageDrawing;
} & EngineCall;

/** The page as it has drawn itself: its elements with everything that they need, as XHTML, and the size of a "rem". */
export type PageDrawing = {page: string; fontSize: string};

/** A page's call of the native bridge. */
export type EngineCall = {page: string; callId: number; bridgeName: string; params: unknown};
