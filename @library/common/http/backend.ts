import type {TransportRequest} from '@platform/transport';
import type {AxiosRequestConfig, AxiosResponse} from 'axios';
import {Toast} from 'vantel';
import {BASE_CONFIG} from '../config/hosts';
import {logger} from '../monitoring';
import {checkStatus} from './checkStatus';
import {createWithProxy} from './factory';

const FILE = 'common_bundle: /@library/common/utils/fetchCaller';

/** The body of a business answer. Its text stands in one of three fields. */
export type ResponseEnvelope<Data = unknown> = {
  code?: number;
  data?: Data;
  message?: string;
  msg?: string;
  errMsg?: string;
};

/** Calls answer with what the back end gives in `data`. An answer without any gives the whole body. */
export type PayloadClient = {
  get<Payload = any>(url: string, config?: AxiosRequestConfig): Promise<Payload>;
  post<Payload = any>(url: string, body?: unknown, config?: AxiosRequestConfig): Promise<Payload>;
};

const headerOf = ({headers}: AxiosResponse, name: string) =>
  (headers as Record<string, unknown> | undefined)?.[name];

function failureText(body: ResponseEnvelope): string {
  try {
    return JSON.stringify(body);
  } catch {
    return body.message || body.msg || body.errMsg || '网络异常，请重试';
  }
}

const unwrap =
  (successCode: number) =>
  (answer: AxiosResponse): any => {
    const body: ResponseEnvelope = answer.data ?? {};
    if (body.code === successCode) return body.data || body;
    if (typeof body !== 'object' || !Object.hasOwn(body, 'code')) return body;

    const message = failureText(body);
    logger.error(Object.assign(new Error(message), {name: 'Request Error'}), {
      url: answer.config?.url,
      method: answer.config?.method,
      log_id: headerOf(answer, 'x-qz-logid'),
      res_code: body.code,
      res_message: message,
      file: FILE,
    });
    return Promise.reject(body);
  };

type Failure = {
  message?: string;
  code?: string | number;
  config?: AxiosRequestConfig;
  request?: TransportRequest;
  response?: AxiosResponse;
};

function reportFailure(failure: Failure) {
  const {response, request} = failure;
  const {url, method} = failure.config ?? response?.config ?? {};
  if (response) {
    logger.error(Object.assign(new Error(failure.message), {name: 'Http Error'}), {
      url,
      method,
      log_id: headerOf(response, 'x-qz-logid'),
      http_status: response.status,
      http_status_text: response.statusText,
      file: FILE,
    });
    return Promise.reject(failure);
  }

  if (request?.status === 0 && !request.timedOut) Toast.error('网络异常，请检查连接');
  logger.log('NetWork Error', {
    url,
    method,
    error_code: failure.code,
    error_message: failure.message,
    http_status: request?.status || failure.code || 0,
    http_status_text: request?.responseText || 'NetWork Error',
    file: FILE,
  });
  return Promise.reject(failure);
}

export type BackendOptions = AxiosRequestConfig & {
  /** What its paths are appended to. */
  address?: string;
  /** The code that its answers call a success. */
  successCode?: number;
};

/** The client of one back end: signed, with the session, and answering with plain data or one failure. */
export function createBackend({address, successCode = 0, ...config}: BackendOptions = {}): PayloadClient {
  const client = createWithProxy({
    ...BASE_CONFIG,
    autoInjectAuthTokenHeader: true,
    baseURL: address,
    ...config,
  });
  client.interceptors.response.use(checkStatus);
  client.interceptors.response.use(unwrap(successCode), reportFailure);
  return client as unknown as PayloadClient;
}
