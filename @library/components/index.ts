// The page components that host pages and micro-apps share.
export {Container, type ContainerProps} from './Container/Container';
export {FooterBar} from './FooterBar/FooterBar';
export {
  BridgeWebView,
  type BridgeWebViewProps,
  type OstAppBridgeManager,
  WebView,
  type WebViewHandle,
  WebViewHelper,
  type WebViewProps,
} from './Webview';
export {ScanCode, type ScanCodeHandle, type ScanCodeProps} from './ScanCode';
