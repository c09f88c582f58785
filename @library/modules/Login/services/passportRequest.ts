import {checkStatus, createWithProxy} from '@library/common/http';
import {DeviceUtils} from '@platform/device';
import type {AxiosRequestConfig, AxiosResponse} from 'axios';
import {Toast} from 'vantel';

export type Body = {
  message?: string;
  data?: {error_code?: number; description?: string; verify_center_decision_conf?: unknown; user_id?: string};
};

/** A refusal of the passport service. */
export type PassportFailure = {code: number | string; message: string; origin_error?: Body['data']};

const NETWORK = '网络异常，请稍后再试';

const client = createWithProxy({
  timeout: 15_000,
  withCredentials: true,
  headers: {'x-vc-quillon-sdk-version': '2.0.0'},
});

/** Gives the data of an answer. The service marks a refusal only by the message "error". */
function unwrap({data: body}: AxiosResponse<Body | undefined>): Body['data'] {
  const {message, data} = body ?? {};
  if (message === 'success') return data ?? {};
  if (message !== 'error') return body as Body['data'];
  const failure: PassportFailure = {
    code: data?.error_code || '-1',
    message: data?.description || NETWORK,
    origin_error: data,
  };
  throw failure;
}

async function send(config: AxiosRequestConfig): Promise<Body['data']> {
  Toast.loading({duration: 0});
  try {
    const device = await DeviceUtils.getDeviceInfo();
    return unwrap(
      await checkStatus(await client.request({...config, params: {...device, ...config.params}})),
    );
  } finally {
    Toast.remove();
  }
}

/** The client of the passport service, which has the accounts of people outside the company. */
export const PassportRequest = {
  get: (url: string, params: object) => send({method: 'GET', url, params}),
  post: (url: string, params: object) => send({method: 'POST', url, params}),
};
