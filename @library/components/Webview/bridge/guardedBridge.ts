import {isMakerUrl} from '@library/common/security/makerUrl';
import type {WebViewHandle} from '@platform/webView';
import {ApiCode} from './codes';
import {OstAppBridgeManager} from './manager';
import type {BridgeRequest, BridgeResult} from './types';

/** What any page may ask, also one that a scanned code has led to. */
const OPEN_TO_ALL = [
  'injectedJavaScriptBeforeContentLoaded',
  'canUse',
  'closeWebView',
  'openWebView',
  'setStatusBarStyle',
  'addAppEventListener',
  'removeAppEventListener',
];

/** The bridge of a web view that may lead anywhere: others' pages reach neither the user's data nor the app's pages. */
export class GuardedBridge extends OstAppBridgeManager {
  constructor(
    private readonly webView: {readonly current: WebViewHandle | null},
    pageKey: string,
  ) {
    super(webView, pageKey);
  }

  private isStranger = () => !isMakerUrl(this.webView.current?.url);

  override async jsbInvoke(request: BridgeRequest): Promise<BridgeResult> {
    if (this.isStranger() && !OPEN_TO_ALL.includes(request.method)) {
      return {code: ApiCode.NO_PERMISSION, message: 'no permission', data: null};
    }
    return super.jsbInvoke(request);
  }

  /** Strangers' documents get no start-up script of the app's, which would do this. */
  documentStarted() {
    if (this.isStranger()) this.resetJsbState();
  }
}
