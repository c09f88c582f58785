import type {AxiosResponse} from 'axios';
import {BackendFailure} from './failure';

const texts = new Map([
  [401, '尚未登录,请登录后访问.'],
  [403, '请求的资源禁止访问.'],
  [404, '请求的资源不存在.'],
  [405, '非法请求被禁止.'],
]);

type Answer = Pick<AxiosResponse, 'status' | 'statusText'> & {data?: unknown};

export function statusTextOf({status, statusText}: Answer): string {
  if (status >= 400 && status < 500) return texts.get(status) ?? (statusText || `抱歉，系统异常(${status}).`);
  return status >= 500 && status < 600 ? '服务器异常。' : '未知错误';
}

export const isGoodStatus = ({status}: Answer) => status >= 200 && status < 400;

/** Passes an answer with a good status on; any other fails with a text for the user. */
export async function checkStatus<Checked extends Answer>(answer: Checked | undefined): Promise<Checked> {
  if (answer && isGoodStatus(answer)) return answer;
  if (!answer) throw new BackendFailure('status', '未知错误');
  const {status, statusText, data} = answer;
  throw new BackendFailure('status', statusTextOf(answer), {
    response: {status, statusText, headers: {}, data},
  });
}
