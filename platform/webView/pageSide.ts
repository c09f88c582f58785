/** What a page's side of the web view tells: see `pageShim.js`. */
export type Told = {
  webView: string;
  page: string;
  kind:
    | 'start'
    | 'content'
    | 'load'
    | 'place'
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
  drawing: PageDrawing;
} & EngineCall;

/** A page that has drawn itself: its elements with all that they need, as XHTML, and what a "rem" is. */
export type PageDrawing = {page: string; fontSize: string};

/** What a page asks of the native bridge engine. */
export type EngineCall = {page: string; callId: number; bridgeName: string; params: unknown};
