import type {TransportRequest} from '@platform/transport';
import axios, {type AxiosRequestConfig, type AxiosResponse} from 'axios';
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

export type PayloadClient = {
  get<Payload = any>(url: string, config?: AxiosRequestConfig): Promise<Payload>;
  post<Payload = any>(url: string, body?: unknown, config?: AxiosRequestConfig): Promise<Payload>;
};

export type BackendOptions = AxiosRequestConfig & {
  /** What its paths are appended to. */
  address?: string;
  /** The code that its answers call a success. */
  successCode?: number;
  /** Answers with the whole body where `data` is empty: what callers of the app portal rely on. */
  givesBodyForNothing?: boolean;
  /** Answers with the whole body always: its callers read the number of rows, too. */
  givesBody?: boolean;
};

type Failure = {
  message?: string;
  code?: string | number;
  config?: AxiosRequestConfig;
  request?: TransportRequest;
  response?: AxiosResponse;
};

const logIdOf = ({headers}: AxiosResponse) =>
  (headers as Record<string, unknown> | undefined)?.['x-qz-logid'];

const requestOf = (config: AxiosRequestConfig | undefined) =>
  config ? {url: axios.getUri(config), method: config.method, file: FILE} : {file: FILE};

function textOf(body: ResponseEnvelope): string {
  try {
    return JSON.stringify(body);
  } catch {
    return body.message || body.msg || body.errMsg || '网络异常，请重试';
  }
}

function refuse(answer: AxiosResponse<ResponseEnvelope>): Promise<never> {
  if (answer.config.isQuiet) return Promise.reject(answer.data);
  const message = textOf(answer.data);
  logger.error(Object.assign(new Error(message), {name: 'Request Error'}), {
    ...requestOf(answer.config),
    log_id: logIdOf(answer),
    res_code: answer.data.code,
    res_message: message,
  });
  const {msg, errMsg} = answer.data;
  return Promise.reject({...answer.data, message: answer.data.message || msg || errMsg});
}

function reportFailure(failure: Failure): Promise<never> {
  const {response, request, message, code} = failure;
  if (failure.config?.isQuiet) return Promise.reject(failure);
  const context = requestOf(failure.config ?? response?.config);
  if (response) {
    logger.error(Object.assign(new Error(message), {name: 'Http Error'}), {
      ...context,
      log_id: logIdOf(response),
      http_status: response.status,
      http_status_text: response.statusText,
    });
    return Promise.reject(failure);
  }

  if (request?.status === 0 && !request.timedOut) Toast.error('网络异常，请检查连接');
  logger.log('NetWork Error', {
    ...context,
    error_code: code,
    error_message: message,
    http_status: request?.status || code || 0,
    http_status_text: request?.responseText || 'NetWork Error',
  });
  return Promise.reject(failure);
}

/** The client of one back end: signed, with the session, and answering with plain data or one failure. */
export function createBackend({
  address,
  successCode = 0,
  givesBodyForNothing = false,
  givesBody = false,
  ...config
}: BackendOptions = {}): PayloadClient {
  const client = createWithProxy({
    ...BASE_CONFIG,
    autoInjectAuthTokenHeader: true,
    baseURL: address,
    ...config,
  });

  function unwrap(answer: AxiosResponse): any {
    const body: ResponseEnvelope = answer.data ?? {};
    if (body.code === successCode) {
      return givesBody || (givesBodyForNothing && !body.data) ? body : body.data;
    }
    return typeof body === 'object' && Object.hasOwn(body, 'code') ? refuse(answer) : body;
  }

  client.interceptors.response.use(checkStatus);
  client.interceptors.response.use(unwrap, reportFailure);
  return client as unknown as PayloadClient;
}
