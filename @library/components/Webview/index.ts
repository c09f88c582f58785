export type * from '@platform/webView';
export {WebViewHelper} from '@platform/webView';
export {BridgeApiCodeEnum, default as WebBridgeEngine} from './bridge/engine';
export {GuardedBridge} from './bridge/guardedBridge';
export {OstAppBridgeManager, type WebViewHandlers} from './bridge/manager';
export type * from './bridge/types';
export {BridgeWebView, type BridgeWebViewProps} from './BridgeWebView';
export {getUserAgentProps} from './userAgent';
export {WebView, type WebViewProps} from './WebView';
