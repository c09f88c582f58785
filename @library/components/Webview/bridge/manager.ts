import {redact} from '@library/common/security/redact';
import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import {isRecord} from '@library/core/isRecord';
import {AUDIO_RECORDING_ERROR, AUDIO_RECORDING_FINISHED} from '@platform/media/audioRecorder';
import {type WebViewHandle, WebViewHelper} from '@platform/webView';
import {AppState, BackHandler, DeviceEventEmitter} from 'react-native';
import {getUserAgentProps} from '../userAgent';
import {bridgeApis} from './apis';
import {ApiCode} from './codes';
import {type BarStyle, getBarStyle} from './barStyle';
import type {BridgeApi, BridgeRequest, BridgeResult} from './types';

export type WebViewHandlers = {
  /** Closes the page when the back key can't go back in the web view. Without it the page stays open. */
  closeWebView?: (() => void) | undefined;
  onOpenWebView(params: Record<string, unknown>): void;
  setBarStyle(style: BarStyle): void;
  /** Gives the name of the page in front. It is compared with the one at the construction. */
  getCurrentRoute(): string;
  getViewTag(): number | null | undefined;
};

type WebViewRef = {readonly current: Pick<WebViewHandle, 'injectJavaScript' | 'goBack' | 'page'> | null};

/** Some pages read a record as it is, others as a JSON text. */
const asArgument = (value: unknown) => {
  const json = JSON.stringify(value);
  return value === null || typeof value !== 'object'
    ? json
    : `Object.defineProperty(${json}, 'toString', {value() { return JSON.stringify(this); }})`;
};

const done = (data: unknown = null): BridgeResult => ({code: ApiCode.SUCCESS, message: 'success', data});
const refuse = (code: number, message: string): BridgeResult => ({code, message, data: null});

/**
 * The bridge between the app and one web view: the functions that the web page can call, and the events that it gets.
 */
export class OstAppBridgeManager {
  readonly apis = new Map<string, BridgeApi>(Object.entries(bridgeApis));
  /** The app's events that the page listens to. */
  readonly events = new Set<string>();
  isJsbRecording = false;
  webViewHandlers: Partial<WebViewHandlers> = {};
  private subscriptions: {remove(): void}[] = [];
  /** Aborts when the document is replaced or closed. */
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

  /**
   * A script that tells the app of a new document, without subscriptions and recordings. For web views that don't tell it
   * by themselves, as this app's do.
   */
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
        // A covered page would close the one above it.
        if (this.isInFront()) this.webViewHandlers.closeWebView?.();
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
    // Set after the call, because starting may take long.
    if (method === 'startAudioRecord' && result.code === ApiCode.SUCCESS) {
      // The document may have gone before the user has allowed the recording. Then it is stopped here, or the
      // microphone would stay open.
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

  private isInFront = () => this.webViewHandlers.getCurrentRoute?.() === this.webViewInstancePageKey;

  /**
   * Handles the back key: goes back in the web view, and then closes the page. If the page is covered or can't be
   * closed, the key goes to the next handler.
   */
  handleBackPress(): boolean {
    const {getViewTag, closeWebView} = this.webViewHandlers;
    if (!this.isInFront()) return false;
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

  /**
   * `page` names the document that has asked. Another document may have a call with the same id, and may be foreign.
   */
  jsbCallback({callId}: BridgeRequest, result: BridgeResult, page?: string) {
    if (callId === undefined || callId === null) return;
    this.callPage('_handleMessageFromApp', [callId, result], page);
  }

  /** Sends an event of the app to the web page, if that has subscribed to it. Foreign pages get these events, too. */
  private tellSubscriber(name: string, payload: unknown = {}): boolean {
    if (!this.events.has(name)) return false;
    this.callPage('_handleEventFromApp', [name, payload], this.webViewRef.current?.page);
    return true;
  }

  /** Sends an event of the page that shows the web view. Foreign documents don't get it. */
  sendEvent(name: string, payload: unknown = {}) {
    this.callPage('_handleEventFromApp', [name, payload]);
  }

  private callPage(member: string, values: readonly unknown[], page?: string) {
    const list = values.map(asArgument).join(', ');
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
