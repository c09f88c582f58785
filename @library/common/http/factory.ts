import appEventBus from '@library/core/eventBus';
import {DeviceUtils} from '@platform/device';
import {transport} from '@platform/transport';
import axios, {
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import {Platform} from 'react-native';
import {RequestUtils} from '../session/requestUtils';
import {logAnswer, logFailure} from './phoneLog';
import {type ProxyConfig, RequestProxy} from './proxy';
import {HttpRecorder} from './recorder';
import {signRequest} from './signing';

/** What the debug panel sees and changes of a client's requests. */
export type DebugConfig = {
  saveRequest?: boolean;
  saveResponse?: boolean;
  proxyConfig?: ProxyConfig | RequestProxy | null;
};

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Sends the session header; off unless asked for. */
    autoInjectAuthTokenHeader?: boolean;
    /** Sends "App-Version" and "x-platform"; on unless refused. */
    autoInjectAppVersionHeader?: boolean;
    /** Encrypts every parameter. */
    encryptedParameters?: boolean;
    /** Asked by the app for itself, again and again: a failure is neither shown nor reported. */
    isQuiet?: boolean;
    /** The user hasn't asked for it: no toast tells him of a failure. */
    isUnasked?: boolean;
    performance?: {startTime: number; endTime?: number};
    /** Of a single request: instead of what its client was made with. */
    debugConfig?: DebugConfig;
    /** The request's record in the debug panel. */
    _recordTimeStamp?: string;
  }
  interface AxiosInstance {
    debugConfig?: DebugConfig;
    proxyConfig?: RequestProxy;
  }
}

// Before any client is made: they all send through it.
axios.defaults.adapter = transport;

type Step = (config: InternalAxiosRequestConfig) => InternalAxiosRequestConfig;

const trackStart: Step = config => {
  config.performance = {startTime: Date.now()};
  return config;
};

const injectAppVersion: Step = config => {
  if (config.autoInjectAppVersionHeader === false) return config;
  config.headers.set({'App-Version': DeviceUtils.getAppVersion(), 'x-platform': Platform.OS});
  return config;
};

const injectAuthToken: Step = config => {
  if (config.autoInjectAuthTokenHeader === true) {
    config.headers.set(RequestUtils.getAuthSessionKey(), RequestUtils.getToken());
  }
  return config;
};

type Failure = {response?: AxiosResponse; config?: AxiosRequestConfig};

function trackEnd<Answer extends {config?: AxiosRequestConfig}>(answer: Answer): Answer {
  if (answer.config?.performance) {
    answer.config.performance.endTime = Date.now();
    appEventBus.emit('network-performance', answer);
  }
  return answer;
}

/** An answer with a bad status is an answer still: what it means is each client's affair. */
function keepAnswers(failure: Failure) {
  if (failure.response) return trackEnd(failure.response);
  trackEnd(failure);
  return Promise.reject(failure);
}

/** The panel has one for each title: a request that brings its own finds it again the next time. */
function proxyOf(config: DebugConfig['proxyConfig']): RequestProxy | undefined {
  if (!config || config instanceof RequestProxy) return config ?? undefined;
  return RequestProxy.getAllProxies().find(({title}) => title === config.title) ?? new RequestProxy(config);
}

/** Runs after all other steps, so that the panel sees what is sent. */
function addDebugSteps(client: AxiosInstance) {
  const configOf = (request?: AxiosRequestConfig): DebugConfig => ({
    ...client.debugConfig,
    proxyConfig: client.proxyConfig,
    ...request?.debugConfig,
  });
  client.interceptors.request.use(request => {
    const {saveRequest, proxyConfig} = configOf(request);
    proxyOf(proxyConfig)?.proxy(request);
    if (saveRequest) HttpRecorder.saveRequest(request);
    return request;
  });
  client.interceptors.response.use(
    answer => {
      if (configOf(answer.config).saveResponse) HttpRecorder.saveResponse(answer);
      return answer;
    },
    (failure: Failure) => {
      if (configOf(failure.config).saveResponse) HttpRecorder.saveErrorResponse(failure.response);
      return Promise.reject(failure);
    },
  );
}

/** A client whose requests tell who sent them and are signed. Add the steps that read its answers. */
export function createWithProxy(config: AxiosRequestConfig = {}): AxiosInstance {
  const {debugConfig, ...defaults} = config;
  const client = axios.create(defaults);
  if (debugConfig) client.debugConfig = debugConfig;
  const proxy = debugConfig?.proxyConfig;
  if (proxy) client.proxyConfig = proxy instanceof RequestProxy ? proxy : new RequestProxy(proxy);
  addDebugSteps(client);
  // The client library runs them from the last to the first.
  for (const step of [signRequest, injectAuthToken, injectAppVersion, trackStart]) {
    client.interceptors.request.use(step);
  }
  client.interceptors.response.use(trackEnd, keepAnswers);
  client.interceptors.response.use(logAnswer, logFailure);
  return client;
}

/** The client library itself, for those who need a client without our steps. */
export default Object.assign(axios, {createWithProxy});
