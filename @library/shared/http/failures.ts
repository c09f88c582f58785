import {BackendFailure} from '@library/common/http';
import type {TransportRequest} from '@platform/transport';
import axios, {type AxiosRequestConfig, type AxiosResponse} from 'axios';
import {type FailureTexts, statusText} from './texts';

const requestOf = ({url = '', method, data}: AxiosRequestConfig) => ({url, method, data});

const detailsOf = ({config, status, statusText: text, headers, data}: AxiosResponse) => ({
  request: requestOf(config),
  response: {status, statusText: text, headers: {...headers}, data},
});

export const refusal = (answer: AxiosResponse, text: string) =>
  new BackendFailure('refused', text, detailsOf(answer));

export const statusFailure = (answer: AxiosResponse, texts: FailureTexts) =>
  new BackendFailure('status', statusText(answer.status, texts), detailsOf(answer));

/** What went wrong on the way. A fault of the program stays what it is. */
export function asFailure(error: unknown, config: AxiosRequestConfig, texts: FailureTexts): unknown {
  const request = requestOf(config);
  if (axios.isCancel(error)) return new BackendFailure('cancelled', '', {request});
  if (!axios.isAxiosError(error)) return error;
  const {timedOut, status} = (error.request ?? {}) as Partial<TransportRequest>;
  if (timedOut) return new BackendFailure('timeout', texts.timeout, {request});
  return new BackendFailure('offline', status === 0 ? texts.offline : texts.lost, {request});
}
