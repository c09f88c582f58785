// The page components that host pages and micro-apps share.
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
export {Container, type ContainerProps, HeaderWithBack, type RightPopup, SafeHeader} from './Container';
export {FOOTER_BAR_HEIGHT, FooterBar} from './FooterBar/FooterBar';
export {HeaderBar} from './HeaderBar/HeaderBar';
export {PopupMenu, type PopupItem} from './PopupMenu/PopupMenu';
export {VersionUpgrade} from './VersionUpgrade/VersionUpgrade';
export {DarkWaterMarkImageContainer} from './Watermark/DarkWaterMarkImageContainer';
