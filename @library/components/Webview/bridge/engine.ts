import {makeFullPath} from '@library/common/config/companyPaths';
import {API_HOST_PROD_SWITCH} from '@library/common/config/hosts';
import {settings} from '@library/common/config/settings';
import {redact} from '@library/common/security/redact';
import {userInstance} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import {type BridgeCallEvent, NorrvikBridgeManager, type WebViewHandle} from '@platform/webView';
import {DeviceEventEmitter} from 'react-native';
import {getUserAgentProps} from '../userAgent';

export enum BridgeApiCodeEnum {
  QZBridgeMsgUnknownError = -1000,
  QZBridgeMsgManualCallback = -999,
  QZBridgeMsgCodeUndefined = -998,
  QZBridgeMsgCode404 = -997,
  QZBridgeMsgSuccess = 1,
  QZBridgeMsgFailed = 0,
  QZBridgeMsgParamError = -3,
  QZBridgeMsgNoHandler = -2,
  QZBridgeMsgNoPermission = -1,
}

type EngineResult = {code: BridgeApiCodeEnum; data?: object} & Record<string, unknown>;
export type EngineApi = (params: any, engine: WebBridgeEngine) => EngineResult | Promise<EngineResult>;
export type EngineOptions = {defaultUploadConfig?: ReturnType<typeof getDefaultUploadConfig>};

const uploadAt = (path: string) => ({
  url: makeFullPath(
    `/life_feedback/api/common/upload${path}`,
    API_HOST_PROD_SWITCH ? settings.localServicesHost : settings.localServicesTestHost,
  ),
});
const uploads = {video: uploadAt('/video'), image: uploadAt('/file')};

/** The address to which pages for the local-services staff upload pictures and videos. */
export function getDefaultUploadConfig() {
  if (!userInstance.isLocalLifeLikeRole()) return undefined;
  return {showLoading: true, ...uploads};
}

/** Connects one web view with the phone's own bridge. */
export default class WebBridgeEngine {
  id = 0;
  readonly apis = new Map<string, EngineApi>();
  private options: EngineOptions = {defaultUploadConfig: getDefaultUploadConfig()};
  private listening: {remove(): void} | undefined;

  constructor(
    readonly webViewRef: {readonly current: WebViewHandle | null},
    readonly webViewHandlers: {getViewTag(): number | null | undefined},
  ) {}

  getUserAgentProps = getUserAgentProps;
  getOptions = () => this.options;
  setOptions = (options: EngineOptions) => {
    this.options = options;
  };

  getWebViewHandle(): number {
    if (!this.webViewRef.current) throw new Error('webView ref is empty');
    const tag = this.webViewHandlers.getViewTag();
    if (!tag) throw new Error('handle not found');
    return tag;
  }

  async initBridge(options?: EngineOptions): Promise<true> {
    if (this.id !== 0) return true;
    const tag = this.getWebViewHandle();
    this.id = await NorrvikBridgeManager.installBridgeEngine(tag);
    this.listening?.remove();
    this.listening = DeviceEventEmitter.addListener(
      NorrvikBridgeManager.QZBridgeMethodCallEvent,
      (event: BridgeCallEvent) => this.handleBridgeMethodCallEvent(event),
    );
    if (this.apis.size > 0) await NorrvikBridgeManager.registerBridge(tag, [...this.apis.keys()]);
    if (options) this.options = options;
    return true;
  }

  async release() {
    this.listening?.remove();
    await NorrvikBridgeManager.uninstallBridgeEngine(this.getWebViewHandle());
  }

  async registerBridge(name: string, api: EngineApi) {
    this.apis.set(name, api);
    await NorrvikBridgeManager.registerBridge(this.getWebViewHandle(), [name]);
  }

  async registerMultiBridge(apis: Readonly<Record<string, EngineApi>>) {
    for (const [name, api] of Object.entries(apis)) this.apis.set(name, api);
    await NorrvikBridgeManager.registerBridge(this.getWebViewHandle(), [...this.apis.keys()]);
  }

  unregisterBridge = (name: string) => this.unregisterMultiBridge([name]);

  async unregisterMultiBridge(names: readonly string[]) {
    names.forEach(name => this.apis.delete(name));
    await NorrvikBridgeManager.unregisterBridge(this.getWebViewHandle(), names);
  }

  async sendEvent(name: string, params: object = {}) {
    await NorrvikBridgeManager.sendEvent(this.getWebViewHandle(), name, params);
  }

  /** The event comes for the calls of all web views. */
  async handleBridgeMethodCallEvent(event: BridgeCallEvent) {
    console.log(this.id, 'handleBridgeMethodCallEvent', redact(event), [...this.apis.keys()]);
    const {bridgeId, callId, bridgeName, params} = event;
    if (bridgeId !== this.id) return;
    const tag = this.getWebViewHandle();
    const result = await this.call(bridgeName, params);
    await NorrvikBridgeManager.bridgeCallback(tag, {bridgeId, callId, ...result}).catch(
      this.handleBridgeCallbackError,
    );
  }

  private async call(name: string, params: unknown): Promise<EngineResult> {
    const api = this.apis.get(name);
    if (!api) return {code: BridgeApiCodeEnum.QZBridgeMsgCode404, data: {}};
    try {
      const result = await api(params, this);
      const data = result?.data ?? {};
      if (!isRecord(result) || !isRecord(data)) throw new Error('api response error');
      return {...result, data};
    } catch (error) {
      const errMsg = (error as Error | undefined)?.message || 'unknown error';
      return {code: BridgeApiCodeEnum.QZBridgeMsgFailed, data: {errMsg}};
    }
  }

  handleBridgeCallbackError = (error: unknown) =>
    console.log('NativeNorrvikBridgeManager.bridgeCallback error', error);
}
