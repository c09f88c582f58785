export {NorrvikBridgeManager, type BridgeCallEvent} from './bridgeEngine';
export {WebView} from './WebView';
export {WebViewHelper} from './registry';
export type * from './types';
export {fill} from './fill';
