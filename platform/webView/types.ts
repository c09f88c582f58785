import type {ReactNode, Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

/** A page of the web, or one that the app carries itself, as text. */
export type WebViewSource = {uri: string; headers?: Readonly<Record<string, string>>} | {html: string};

export type WebViewNavigation = {
  /** The web view's tag, which `WebViewHelper` takes. */
  target: number;
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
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
  /** The document now shown, by a name of its own, and its address. */
  readonly page: string | undefined;
  readonly url: string;
  /** Whether it is the maker's or the app's own, by its origin: its address is only what it says of itself. */
  readonly isTrusted: boolean;
  /** Not while what holds the web view is hidden, as it is under a prompt to connect. */
  isShown(): boolean;
  /** Whether it may open another page now. A stranger's may once for each touch of the user's. */
  mayOpen(): boolean;
  reload(): void;
  goBack(): void;
  goForward(): void;
  /**
   * Runs a script in the document now shown, unless it is a stranger's. Who names the document by its `page`, as an
   * answer does, reaches a stranger's, too, but only that one.
   */
  injectJavaScript(script: string, page?: string): void;
  /** Gives the document a "message" event with this text, unless it is a stranger's. */
  postMessage(text: string): void;
};

/** What phones need to be told and browsers decide by themselves. */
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
  /** Whether pages of that origin may get the headers and scripts of the web view: they may hold the session. */
  isTrusted?: (origin: string) => boolean;
  injectedJavaScript?: string;
  injectedJavaScriptBeforeContentLoaded?: string;
  startInLoadingState?: boolean;
  renderLoading?: () => ReactNode;
  renderError?: (domain: string | undefined, code: number, description: string) => ReactNode;
  /** With "*" the decision below is asked for also of links to the phone and to other apps, which open outside. */
  originWhitelist?: readonly string[];
  /** False keeps the web view where it is. */
  onShouldStartLoadWithRequest?: (request: ShouldStartLoadRequest) => boolean;
  onLoadStart?: (event: WebViewEvent) => void;
  onLoadProgress?: (event: WebViewEvent<{progress: number}>) => void;
  onLoad?: (event: WebViewEvent) => void;
  onLoadEnd?: (event: WebViewEvent | WebViewErrorEvent) => void;
  onNavigationStateChange?: (state: WebViewNavigation) => void;
  onError?: (event: WebViewErrorEvent) => void;
  onHttpError?: (event: WebViewHttpErrorEvent) => void;
  onMessage?: (event: WebViewMessageEvent) => void;
  /** Browsers don't tell of these two. */
  onRenderProcessGone?: (event: {nativeEvent: {didCrash: boolean}}) => void;
  onContentProcessDidTerminate?: (event: WebViewEvent) => void;
};
