import appEventBus from '@library/core/eventBus';
import {DeviceUtils} from '@platform/device';
import {transport} from '@platform/network/transport';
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

/** What the debug tools show and change of a client's requests. */
export type DebugConfig = {
  saveRequest?: boolean;
  saveResponse?: boolean;
  proxyConfig?: ProxyConfig | RequestProxy | null;
};

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Sends the session header. By default it isn't sent. */
    autoInjectAuthTokenHeader?: boolean;
    /** With `false`, "App-Version" and "x-platform" aren't sent. */
    autoInjectAppVersionHeader?: boolean;
    /** Encrypts every parameter. */
    encryptedParameters?: boolean;
    /** For requests that the app repeats by itself: failures are neither shown nor reported. */
    isQuiet?: boolean;
    /** For requests that the app sends by itself: failures aren't shown. */
    isUnasked?: boolean;
    performance?: {startTime: number; endTime?: number};
    /** Replaces the client's `debugConfig` for a single request. */
    debugConfig?: DebugConfig;
    /** The id of the request's record in the debug tools. */
    _recordTimeStamp?: string;
  }
  interface AxiosInstance {
    debugConfig?: DebugConfig;
    proxyConfig?: RequestProxy;
  }
}

// Set before any client is made, so that all of them use it.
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

/** Answers with a bad status aren't errors here: each client decides about them. */
function keepAnswers(failure: Failure) {
  if (failure.response) return trackEnd(failure.response);
  trackEnd(failure);
  return Promise.reject(failure);
}

/** One proxy for each title, so that requests with a configuration of their own find theirs again. */
function proxyOf(config: DebugConfig['proxyConfig']): RequestProxy | undefined {
  if (!config || config instanceof RequestProxy) return config ?? undefined;
  return RequestProxy.getAllProxies().find(({title}) => title === config.title) ?? new RequestProxy(config);
}

/** Runs after all other steps, so that the debug tools show the request as it is sent. */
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

/** A client that signs its requests and names their sender. Callers add steps that read the answers. */
export function createWithProxy(config: AxiosRequestConfig = {}): AxiosInstance {
  const {debugConfig, ...defaults} = config;
  const client = axios.create(defaults);
  if (debugConfig) client.debugConfig = debugConfig;
  const proxy = debugConfig?.proxyConfig;
  if (proxy) client.proxyConfig = proxy instanceof RequestProxy ? proxy : new RequestProxy(proxy);
  addDebugSteps(client);
  // The HTTP library runs these from the last to the first.
  for (const step of [signRequest, injectAuthToken, injectAppVersion, trackStart]) {
    client.interceptors.request.use(step);
  }
  client.interceptors.response.use(trackEnd, keepAnswers);
  client.interceptors.response.use(logAnswer, logFailure);
  return client;
}

/** The HTTP library itself, for clients without these steps. */
export default Object.assign(axios, {createWithProxy});
