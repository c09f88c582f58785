import type {TransportRequest} from '@platform/network/transport';
import axios, {type AxiosRequestConfig, type AxiosResponse} from 'axios';
import {BackendFailure, type FailureKind} from './failure';

/** The texts for a request without an answer. */
export type LostTexts = {offline: string; timeout: string; lost: string};

const requestOf = (config: AxiosRequestConfig | undefined) =>
  config && {url: axios.getUri(config), method: config.method, data: config.data};

/** The failure for an answer. */
export function failedAnswer(kind: FailureKind, text: string, answer: AxiosResponse): BackendFailure {
  const {config, status, statusText, headers, data} = answer;
  return new BackendFailure(kind, text, {
    request: requestOf(config),
    response: {status, statusText, headers: {...headers}, data},
  });
}

/** Whether the body is a web page, which a gateway or a hotel's network may send instead of the answer. */
export const isWebPage = (body: unknown) => typeof body === 'string' && body.trimStart().startsWith('<');

/** The failure for a request that got no answer. Other errors, such as bugs, are given as they are. */
export function lostRequest(error: unknown, {offline, timeout, lost}: LostTexts): unknown {
  if (!axios.isAxiosError(error) && !axios.isCancel(error)) return error;
  const {config, request} = error as {config?: AxiosRequestConfig; request?: Partial<TransportRequest>};
  const details = {request: requestOf(config)};
  if (axios.isCancel(error)) return new BackendFailure('cancelled', '', details);
  if (request?.timedOut) return new BackendFailure('timeout', timeout, details);
  return new BackendFailure('offline', request?.status === 0 ? offline : lost, details);
}
