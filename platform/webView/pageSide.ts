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
    | 'goBack'
    | 'leave'
    | 'message'
    | 'alert'
    | 'ask'
    | 'touch'
    | 'link'
    | 'file'
    | 'backKey'
    | 'call'
    | 'drawing';
  url: string;
  title: string;
  /** The name of the present step. A foreign page may give none. */
  entry?: string;
  status: number;
  isPrepared: boolean;
  data: string;
  isReplacing: boolean;
  /** The number of steps back. */
  steps: number;
  drawing: PageDrawing;
  file: File;
} & EngineCall;

/** The page as it has drawn itself: its elements with everything that they need, as XHTML, and the size of a "rem". */
export type PageDrawing = {page: string; fontSize: string};

/** A page's call of the native bridge. */
export type EngineCall = {page: string; callId: number; bridgeName: string; params: unknown};
