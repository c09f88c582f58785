import type {ReactNode, Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

/** A web page by its address, or a page of the app as HTML. */
export type WebViewSource = {uri: string; headers?: Readonly<Record<string, string>>} | {html: string};

export type WebViewNavigation = {
  /** The tag of the web view, as `WebViewHelper` takes it. */
  target: number;
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
};

export type WebViewEvent<More = unknown> = {nativeEvent: WebViewNavigation & More};
export type WebViewErrorEvent = WebViewEvent<{domain?: string; code: number; description: string}>;
export type WebViewHttpErrorEvent = WebViewEvent<{statusCode: number; description: string}>;
export type WebViewMessageEvent = WebViewEvent<{data: string}>;
export type ShouldStartLoadRequest = WebViewNavigation & {
  navigationType: 'other' | 'click';
  isTopFrame: boolean;
};

export type WebViewHandle = {
  readonly viewTag: number;
  /** The name and the address of the present document. */
  readonly page: string | undefined;
  readonly url: string;
  /**
   * Whether the document is the maker's or the app's own, judged by its origin: the address is only what the document
   * says.
   */
  readonly isTrusted: boolean;
  /** False while the web view is covered, for example by the prompt to connect to the company's network. */
  isShown(): boolean;
  /** Whether the page may open another one now. A foreign page may do so once for each touch. */
  mayOpen(): boolean;
  reload(): void;
  goBack(): void;
  goForward(): void;
  /**
   * Runs a script in the present document, unless that is foreign. With `page`, the name of a document, the script runs
   * only in that one, even if it is foreign: answers to its calls go this way.
   */
  injectJavaScript(script: string, page?: string): void;
  /** Sends a "message" event to the document, unless that is foreign. */
  postMessage(text: string): void;
};

/** Options of phones that have no effect in browsers. */
type PhoneOnly = {
  allowsFullscreenVideo?: boolean;
  allowsInlineMediaPlayback?: boolean;
  allowUniversalAccessFromFileURLs?: boolean;
  allowFileAccess?: boolean;
  bounces?: boolean;
  cacheEnabled?: boolean;
  decelerationRate?: 'fast' | 'normal' | number;
  domStorageEnabled?: boolean;
  javaScriptEnabled?: boolean;
  mediaPlaybackRequiresUserAction?: boolean;
  mixedContentMode?: 'never' | 'always' | 'compatibility';
  nestedScrollEnabled?: boolean;
  overScrollMode?: 'always' | 'content' | 'never';
  scalesPageToFit?: boolean;
  sharedCookiesEnabled?: boolean;
  showsHorizontalScrollIndicator?: boolean;
  showsVerticalScrollIndicator?: boolean;
  textZoom?: number;
  thirdPartyCookiesEnabled?: boolean;
};

export type WebViewProps = PhoneOnly & {
  ref?: Ref<WebViewHandle>;
  source?: WebViewSource;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  scrollEnabled?: boolean;
  userAgent?: string;
  applicationNameForUserAgent?: string;
  /** Whether pages of that origin may get the headers and scripts, which may contain the session. */
  isTrusted?: (origin: string) => boolean;
  /** Withholds position, camera and microphone also from a trusted page. */
  needsNoServices?: boolean;
  injectedJavaScript?: string;
  injectedJavaScriptBeforeContentLoaded?: string;
  startInLoadingState?: boolean;
  renderLoading?: () => ReactNode;
  renderError?: (domain: string | undefined, code: number, description: string) => ReactNode;
  /** With "*", `onShouldStartLoadWithRequest` is also asked about links to the phone and to other apps. */
  originWhitelist?: readonly string[];
  /** With `false` the page isn't opened. */
  onShouldStartLoadWithRequest?: (request: ShouldStartLoadRequest) => boolean;
  /**
   * `isUrlSure` is false for a page without the phone's script to which another such page, or a foreign one, has led: it may
   * stand on any host. Nothing is heard of redirects.
   */
  onLoadStart?: (event: WebViewEvent<{isUrlSure?: boolean}>) => void;
  onLoadProgress?: (event: WebViewEvent<{progress: number}>) => void;
  onLoad?: (event: WebViewEvent) => void;
  onLoadEnd?: (event: WebViewEvent | WebViewErrorEvent) => void;
  onNavigationStateChange?: (state: WebViewNavigation) => void;
  onError?: (event: WebViewErrorEvent) => void;
  onHttpError?: (event: WebViewHttpErrorEvent) => void;
  onMessage?: (event: WebViewMessageEvent) => void;
  /** Called when the user would rather see the page in the browser. */
  onOpenInBrowser?: (url: string) => void;
  /** Never called in browsers. */
  onRenderProcessGone?: (event: {nativeEvent: {didCrash: boolean}}) => void;
  onContentProcessDidTerminate?: (event: WebViewEvent) => void;
};
