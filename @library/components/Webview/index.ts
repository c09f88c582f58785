export type * from '@platform/webView';
export {WebViewHelper} from '@platform/webView';
export {BlackScreenProcessor, useBlackScreenProcessor} from './blackScreenProcessor';
export {BridgeApiCodeEnum, default as WebBridgeEngine} from './bridge/engine';
export {ApiCode} from './bridge/codes';
export {jsbRequestPermission} from './bridge/permission';
export {isSafePath} from './bridge/safePath';
export {
  fetchAudio,
  formImage,
  type MediaUploadConfig,
  type UploadConfig,
  uploadImage,
  uploadMediaFile,
} from './bridge/uploads';
export {OstAppBridgeManager, type WebViewHandlers} from './bridge/manager';
export type * from './bridge/types';
export {BridgeWebView, type BridgeWebViewProps} from './BridgeWebView';
export {getUserAgentProps} from './userAgent';
export {WebView, type WebViewProps} from './WebView';
