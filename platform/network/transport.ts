import axios, {type AxiosAdapter, AxiosError} from 'axios';

/** The request behind an error. `status` is 0 if there was no answer. */
export type TransportRequest = {status: number; responseText: string; timedOut: boolean};

const send = axios.getAdapter('xhr');

/** Sends the requests of all HTTP clients. An error contains the request, unless the app has cancelled that itself. */
export const transport: AxiosAdapter = async config => {
  try {
    return await send(config);
  } catch (error) {
    if (!(error instanceof AxiosError)) throw error;
    if (axios.isCancel(error)) {
      error.request = undefined;
      throw error;
    }
    const request = error.request as XMLHttpRequest | undefined;
    const isText = ['', 'text'].includes(request?.responseType ?? '');
    error.request = {
      status: request?.status ?? 0,
      responseText: isText ? (request?.responseText ?? '') : '',
      timedOut: error.code === 'ECONNABORTED' || error.code === 'ETIMEDOUT',
    } satisfies TransportRequest;
    throw error;
  }
};
