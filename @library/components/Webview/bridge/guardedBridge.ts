import {isRecord} from '@library/core/isRecord';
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

/** Of the web page to open. The rest says how the maker's pages are signed in. */
const OPEN_TO_ALL_IN_PARAMS = ['url', 'title', 'fullscreen', 'useBackHeader', 'useSafeHeader'];

const refused: BridgeResult = {code: ApiCode.NO_PERMISSION, message: 'no permission', data: null};

const harmless = (params: unknown) =>
  isRecord(params)
    ? Object.fromEntries(Object.entries(params).filter(([name]) => OPEN_TO_ALL_IN_PARAMS.includes(name)))
    : undefined;

/** The bridge of a web view that may lead anywhere: others' pages reach neither the user's data nor the app's pages. */
export class GuardedBridge extends OstAppBridgeManager {
  constructor(
    private readonly webView: {readonly current: WebViewHandle | null},
    pageKey: string,
  ) {
    super(webView, pageKey);
  }

  private isStranger = () => !this.webView.current?.isTrusted;

  override async jsbInvoke(request: BridgeRequest): Promise<BridgeResult> {
    if (!this.isStranger()) return super.jsbInvoke(request);
    const {method, params} = request;
    if (!OPEN_TO_ALL.includes(method)) return refused;
    if (method !== 'openWebView') return super.jsbInvoke(request);
    // A page that opens itself would go on without end.
    if (!this.webView.current?.mayOpen()) return refused;
    return super.jsbInvoke({...request, params: harmless(params)});
  }

  /**
   * Nor can they keep the user: the key leads back or out, whatever they listen to. A page that nobody sees doesn't
   * get the key at all.
   */
  override handleBackPress() {
    if (!this.webView.current?.isShown()) return false;
    if (this.isStranger()) this.removeAppEventListener({event: 'hardwareBackPress'});
    return super.handleBackPress();
  }

  /** Strangers' documents get no start-up script of the app's, which would do this. */
  documentStarted() {
    if (this.isStranger()) this.resetJsbState();
  }
}
