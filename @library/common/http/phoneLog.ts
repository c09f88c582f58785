import type {AxiosRequestConfig, AxiosResponse} from 'axios';
import {AppLog, LogTag} from '../log';

type Body = {code?: unknown; message?: unknown; msg?: unknown} | undefined;

/** Writes a request and its HTTP status into the phone's log, but not the content of the answer. */
export function logAnswer(answer: AxiosResponse): AxiosResponse {
  const {config, status, headers} = answer;
  const body: Body = answer.data ?? undefined;
  const told = {
    METHOD: config.method,
    STATUS: status,
    URL: config.url,
    REQUEST_HEADERS: config.headers,
    REQUEST_DATA: config.data,
    RESPONSE_HEADERS: headers,
    RESPONSE_DATA: {code: body?.code, message: body?.message || body?.msg},
    TIME: config.performance,
  };
  AppLog.info(LogTag.HTTP, ...Object.entries(told).flat());
  return answer;
}

export function logFailure(failure: {message?: string; config?: AxiosRequestConfig}): Promise<never> {
  AppLog.info(LogTag.HTTP, 'RESPONSE_ERROR', failure.message, failure.config?.method, failure.config?.url);
  return Promise.reject(failure);
}
