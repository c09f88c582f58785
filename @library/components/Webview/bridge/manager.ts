import {redact} from '@library/common/security/redact';
import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import {isRecord} from '@library/core/isRecord';
import {AUDIO_RECORDING_ERROR, AUDIO_RECORDING_FINISHED} from '@platform/audioRecorder';
import {type WebViewHandle, WebViewHelper} from '@platform/webView';
import {AppState, BackHandler, DeviceEventEmitter} from 'react-native';
import {getUserAgentProps} from '../userAgent';
import {bridgeApis} from './apis';
import {ApiCode} from './codes';
import {type BarStyle, getBarStyle} from './barStyle';
import type {BridgeApi, BridgeRequest, BridgeResult} from './types';

export type WebViewHandlers = {
  /** Without it the back key never closes the page. */
  closeWebView?: (() => void) | undefined;
  onOpenWebView(params: Record<string, unknown>): void;
  setBarStyle(style: BarStyle): void;
  /** The page that is in front, named as at construction. */
  getCurrentRoute(): string;
  getViewTag(): number | null | undefined;
};

type WebViewRef = {readonly current: Pick<WebViewHandle, 'injectJavaScript' | 'goBack' | 'page'> | null};

const done = (data: unknown = null): BridgeResult => ({code: ApiCode.SUCCESS, message: 'success', data});
const refuse = (code: number, message: string): BridgeResult => ({code, message, data: null});

/** What web pages call of the app, and what the app tells them: one for each web view. */
export class OstAppBridgeManager {
  readonly apis = new Map<string, BridgeApi>(Object.entries(bridgeApis));
  /** The app's events that the page listens to. */
  readonly events = new Set<string>();
  isJsbRecording = false;
  webViewHandlers: Partial<WebViewHandlers> = {};
  private subscriptions: {remove(): void}[] = [];
  /** Ends with the document that the page shows. */
  private document = new AbortController();

  constructor(
    readonly webViewRef: WebViewRef,
    readonly webViewInstancePageKey: string,
  ) {}

  getUserAgentProps = getUserAgentProps;

  init(handlers: WebViewHandlers) {
    this.webViewHandlers = handlers;
    this.subscriptions = [
      BackHandler.addEventListener('hardwareBackPress', () => this.handleBackPress()),
      AppState.addEventListener('change', state => this.handleAppStateChange(state)),
      DeviceEventEmitter.addListener(AUDIO_RECORDING_ERROR, error => this.handleAudioRecordingError(error)),
      DeviceEventEmitter.addListener(AUDIO_RECORDING_FINISHED, () => this.handleAudioRecordingFinished()),
    ];
  }

  release() {
    this.webViewHandlers = {};
    this.subscriptions.forEach(one => one.remove());
    this.subscriptions = [];
    this.resetJsbState();
    this.apis.clear();
  }

  registerApi(name: string, handler: BridgeApi) {
    if (name) this.apis.set(name, handler);
  }

  unregisterApi(name: string) {
    this.apis.delete(name);
  }

  async handleWebViewMessage(text: string) {
    const page = this.webViewRef.current?.page;
    try {
      const request: BridgeRequest = JSON.parse(text);
      this.jsbCallback(request, await this.jsbInvoke(request), page);
    } catch (error) {
      console.log('BridgeWebView handleMessage error', (error as Error).message);
    }
  }

  /** Runs before each document's own scripts: a new document has no subscriptions and no recording. */
  getInjectedJavaScript(extra = '') {
    const start = JSON.stringify({method: 'injectedJavaScriptBeforeContentLoaded'});
    return `window.ReactNativeWebView.postMessage(${JSON.stringify(start)});\n${extra}`;
  }

  async jsbInvoke(request: BridgeRequest): Promise<BridgeResult> {
    const params = request.params as any;
    switch (request.method) {
      case 'injectedJavaScriptBeforeContentLoaded':
        this.resetJsbState();
        return done();
      case 'canUse':
        return this.canUse(params);
      case 'closeWebView':
        this.webViewHandlers.closeWebView?.();
        return done();
      case 'openWebView':
        if (!params?.url) return refuse(ApiCode.INVALID_PARAMS, 'uri is required');
        this.handleOpenWebView(params);
        this.webViewHandlers.onOpenWebView?.(params);
        return done();
      case 'setStatusBarStyle':
        this.webViewHandlers.setBarStyle?.(this.getBarStyle(params?.style));
        return done();
      case 'openAppPage':
        return this.handleOpenAppPage(params);
      case 'addAppEventListener':
        this.addAppEventListener(params);
        return done();
      case 'removeAppEventListener':
        this.removeAppEventListener(params);
        return done();
      default:
        return this.apiInvoke(request);
    }
  }

  canUse(name: unknown): BridgeResult {
    return typeof name === 'string'
      ? done(this.apis.has(name))
      : refuse(ApiCode.INVALID_PARAMS, 'invalid method name');
  }

  async apiInvoke({method, params}: BridgeRequest): Promise<BridgeResult> {
    const document = this.document.signal;
    const stop = this.apis.get('stopAudioRecord');
    const result = await this.callApi(this.apis.get(method), params);
    // It may have taken long: only now is there a recording, or none.
    if (method === 'startAudioRecord' && result.code === ApiCode.SUCCESS) {
      // The user may have answered for a page that has gone: nobody else would close the microphone.
      if (!document.aborted) this.isJsbRecording = true;
      else void this.callApi(stop, {});
    }
    if (method === 'stopAudioRecord') this.isJsbRecording = false;
    return result;
  }

  private async callApi(api: BridgeApi | undefined, params: unknown): Promise<BridgeResult> {
    if (!api) return refuse(ApiCode.INVALID_METHOD, 'errMsg:invalid method');
    try {
      return {code: ApiCode.SUCCESS, message: 'success', data: await api(params, this.document.signal)};
    } catch (error) {
      const {code, message} = isRecord(error) ? (error as {code?: number; message?: string}) : {};
      return {code, message, data: null};
    }
  }

  handleOpenWebView(params: {url: string; fullscreen?: unknown}) {
    console.log('打开webView', redact(params));
    const hasHeader = !params.fullscreen;
    appEventBus.appNavigate(
      routeFromOutside({
        appKey: 'ostrel_app',
        routeName: 'OstrelCommonWebViewPage',
        key: `${Date.now()}`,
        params: {useBackHeader: hasHeader, useSafeHeader: hasHeader, ...params},
      }),
    );
  }

  handleOpenAppPage({appKey, routeName, params}: Record<string, any>): BridgeResult {
    if (!appKey || !routeName) return refuse(ApiCode.APP_NOT_INSTALLED, 'appKey or routeName is require.');
    appEventBus.appNavigate(routeFromOutside({appKey, routeName, key: appKey, params}));
    return done();
  }

  /**
   * Walks the web view's own way back before the page may close. A page that lies below another one, or a web view
   * that nobody can close, leaves the key to others.
   */
  handleBackPress(): boolean {
    const {getCurrentRoute, getViewTag, closeWebView} = this.webViewHandlers;
    if (getCurrentRoute?.() !== this.webViewInstancePageKey) return false;
    if (this.tellSubscriber('hardwareBackPress')) return true;
    const tag = getViewTag?.();
    if (!this.webViewRef.current || !tag || !closeWebView) return false;
    void this.goBackOrClose(tag);
    return true;
  }

  private async goBackOrClose(tag: number) {
    try {
      if (await WebViewHelper.canGoBack(tag)) this.webViewRef.current?.goBack();
      else this.webViewHandlers.closeWebView?.();
    } catch (error) {
      console.log('WebViewHelper.canGoBack error:', (error as Error).message);
    }
  }

  handleAppStateChange(state: string) {
    this.tellSubscriber('appStateChange', state);
  }

  /** An answer is for the document that asked: another one counts its calls anew, and may be a stranger's. */
  jsbCallback({callId}: BridgeRequest, result: BridgeResult, page?: string) {
    if (callId === undefined || callId === null) return;
    this.callPage('_handleMessageFromApp', [callId, result], page);
  }

  /** The app's own events reach any page that has asked for them. */
  private tellSubscriber(name: string, payload: unknown = {}): boolean {
    if (!this.events.has(name)) return false;
    this.callPage('_handleEventFromApp', [name, payload], this.webViewRef.current?.page);
    return true;
  }

  /** What a hosting page tells its web page; another's page, to which that may have led, doesn't hear it. */
  sendEvent(name: string, payload: unknown = {}) {
    this.callPage('_handleEventFromApp', [name, payload]);
  }

  private callPage(member: string, values: readonly unknown[], page?: string) {
    const list = values.map(value => JSON.stringify(value)).join(', ');
    this.webViewRef.current?.injectJavaScript(
      `window.OstappJSBridge && window.OstappJSBridge.bridge.${member}(${list});`,
      page,
    );
  }

  addAppEventListener(params?: {event?: string}) {
    if (params?.event) this.events.add(params.event);
  }

  removeAppEventListener(params?: {event?: string}) {
    if (params?.event) this.events.delete(params.event);
  }

  handleAudioRecordingFinished() {
    this.isJsbRecording = false;
  }

  handleAudioRecordingError(error?: {message?: string}) {
    this.tellSubscriber('audioRecordingError', error?.message);
    this.isJsbRecording = false;
  }

  resetJsbState() {
    this.events.clear();
    this.document.abort();
    this.document = new AbortController();
    if (this.isJsbRecording) void this.callApi(this.apis.get('stopAudioRecord'), {});
    this.isJsbRecording = false;
  }

  getBarStyle = getBarStyle;
}
