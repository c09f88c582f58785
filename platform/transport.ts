import axios, {type AxiosAdapter, AxiosError} from 'axios';

/** What is known of a request that failed: `status` is 0 when nothing came back. */
export type TransportRequest = {status: number; responseText: string; timedOut: boolean};

const send = axios.getAdapter('xhr');

/**
 * Sends the requests of every HTTP client. A failure carries what is known of the request, except one
 * that the app itself called off: nobody needs to be told of that.
 */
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
