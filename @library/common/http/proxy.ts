import axios, {type InternalAxiosRequestConfig} from 'axios';
import {makeFullPath} from '../config/companyPaths';
import {DebugSettings} from '../config/debugSettings';

type Headers = Record<string, unknown>;

export type ProxyConfig = {
  /** The client's name in the debug tools. */
  title: string;
  desc?: string;
  /** Whether the client uses production at first. */
  envSwitch: boolean;
  /** Moves a request to the chosen environment. */
  proxyHandler: (isProduction: boolean, request: InternalAxiosRequestConfig) => void;
  envDescForShow: (isProduction: boolean) => string;
  /** Whether the debug tools can edit the headers of all requests. */
  canModifyHeaders?: boolean;
  getDefaultHeaders?: (isProduction: boolean) => Headers;
  /** Parts of the addresses that are never moved. */
  urlWhiteList?: readonly string[];
  useDefaultUrlWhiteList?: boolean;
};

export const defaultUrlWhiteList = [
  '/app_bff/api/external/baseService/isIntranet',
  '/bff/version/latest',
  '/basic_service_cloud_func/invoke/',
] as const;

const proxies: RequestProxy[] = [];

/**
 * Lets an administrator move the requests of one client to another environment until the app closes. He has to sign out
 * to begin there. The requests of other users aren't moved.
 */
export class RequestProxy {
  readonly id = proxies.length;
  readonly title: string;
  readonly desc: string;
  readonly canModifyHeaders: boolean;
  private readonly config: ProxyConfig;
  private apiSwitch: boolean;
  private headers: Headers;

  constructor(config: ProxyConfig) {
    const {title, desc = '', envSwitch, canModifyHeaders = false, getDefaultHeaders} = config;
    if (canModifyHeaders && typeof getDefaultHeaders !== 'function') {
      throw new Error('when "canModifyHeaders" is set, "getDefaultHeaders" is required.');
    }
    this.config = config;
    this.title = title;
    this.desc = desc;
    this.canModifyHeaders = canModifyHeaders;
    this.apiSwitch = envSwitch;
    this.headers = this.defaultHeaders();
    proxies.push(this);
  }

  static getAllProxies = (): readonly RequestProxy[] => proxies;

  private defaultHeaders(): Headers {
    return this.canModifyHeaders ? (this.config.getDefaultHeaders?.(this.apiSwitch) ?? {}) : {};
  }

  requestIsInWhiteList(request: InternalAxiosRequestConfig): string | undefined {
    const {useDefaultUrlWhiteList = true, urlWhiteList = []} = this.config;
    const address = axios.getUri(request);
    return [...(useDefaultUrlWhiteList ? defaultUrlWhiteList : []), ...urlWhiteList].find(part =>
      address.includes(makeFullPath(part, '')),
    );
  }

  proxy(request: InternalAxiosRequestConfig) {
    if (!DebugSettings.getDebugSwitch() || this.requestIsInWhiteList(request)) return;
    this.config.proxyHandler(this.apiSwitch, request);
    if (this.canModifyHeaders) request.headers.set(this.headers as Record<string, string>);
  }

  getApiSwitch = () => this.apiSwitch;

  /** Forgets the headers that were edited for the other environment. */
  setApiSwitch(isProduction: boolean) {
    this.apiSwitch = isProduction;
    this.headers = this.defaultHeaders();
  }

  getCurrEnvDesc = () => this.config.envDescForShow(this.apiSwitch);
  getHeaders = () => this.headers;

  setHeaders(headers: Headers) {
    this.headers = headers;
  }
}

/** Moves requests by replacing the address of one environment by that of the other. */
export const swapHost =
  (production: string, test: string): ProxyConfig['proxyHandler'] =>
  (isProduction, request) => {
    const [from, to] = isProduction ? [test, production] : [production, test];
    if (request.url?.startsWith(from)) request.url = to + request.url.slice(from.length);
  };
