/** Where the document in a frame is. */
export type Place = {
  url: string;
  title: string;
  /** The name of the present step. A foreign page may give none. */
  entry?: string | undefined;
};

/** A move to another document. */
export type Move = {url: string; isReplacing: boolean};

/** The page as it has drawn itself: its elements with everything that they need, as XHTML, and the size of a "rem". */
export type PageDrawing = {page: string; fontSize: string};

type Call = {callId: number; bridgeName: string; params: unknown};

/** What the page's side of the web view tells the app: see `pageShim.ts`. */
export type Reports = {
  start: Place & {status: number; isPrepared: boolean};
  content: Place;
  load: Place;
  place: Place;
  there: {};
  /** The number of steps back. */
  goBack: {steps: number};
  leave: Move;
  ask: Move;
  message: {data: string};
  alert: {data: string};
  touch: {};
  link: {url: string};
  file: {file: File};
  backKey: {};
  call: Call;
  drawing: {drawing: PageDrawing};
};

/** What the app orders of the page's side. */
export type Orders = {
  run: {script: string; page: string | undefined};
  message: {data: string};
  reload: {};
  tell: {};
  /** To the step of that name. There is no distance in Safari, where the page itself keeps its steps. */
  back: {entry: string; distance?: number};
  go: Move;
  answer: {page: string; callId: number; result: object};
  event: {name: string; params: object};
  draw: {};
};

/** Sends a message with what belongs to it. */
export type Send<Messages> = <Kind extends keyof Messages>(
  kind: Kind,
  ...content: {} extends Messages[Kind] ? [] : [Messages[Kind]]
) => void;

/** A message as it comes to the app, with the names of the web view and of the page. */
export type Told<Kind extends keyof Reports = keyof Reports> = {
  [One in Kind]: {webView: string; page: string; kind: One} & Reports[One];
}[Kind];

/** A page's call of the native bridge. */
export type EngineCall = Call & {page: string};

/** What the frame's name says to the page's side. */
export type FrameName = {
  app: string;
  id: string;
  userAgent: string | undefined;
  asks: boolean;
  hasScript: boolean;
  givesFiles: boolean;
};

/** How a page goes back, in the one or the other kind of browsers. */
export type PageWay = (side: {
  page: string;
  asks: boolean;
  tell: Send<Reports>;
  go(move: Move): void;
  tellPlace(): void;
  leadsAway(event: NavigateEvent): boolean;
  isFree(event: NavigateEvent): boolean;
}) => {
  /** The name of the present step. */
  step(): string | undefined;
  back(to: Orders['back']): void;
  leaveFor(move: Move): void;
};

declare global {
  /** What the page's side adds to the window of a page. */
  interface Window {
    wayByAddresses: PageWay;
    wayByEntries: PageWay;
    ReactNativeWebView?: {postMessage(data: string): void};
    NorrvikBridge: {
      call(bridgeName: string, params?: unknown): Promise<unknown>;
      on(name: string, listener: (params: unknown) => void): void;
    };
  }
}
