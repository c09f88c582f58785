import type {AxiosResponse} from 'axios';

const texts = new Map([
  [401, '尚未登录,请登录后访问.'],
  [403, '请求的资源禁止访问.'],
  [404, '请求的资源不存在.'],
  [405, '非法请求被禁止.'],
]);

type Answer = Pick<AxiosResponse, 'status' | 'statusText'>;

function textOf({status, statusText}: Answer): string {
  if (status >= 400 && status < 500) return texts.get(status) ?? (statusText || `抱歉，系统异常(${status}).`);
  return status >= 500 && status < 600 ? '服务器异常。' : '未知错误';
}

/** Passes an answer with a good status on and rejects any other with a text for the user. */
export function checkStatus<Checked extends Answer>(answer: Checked | undefined): Checked | Promise<never> {
  if (!answer) return Promise.reject(new Error('未知错误'));
  if (answer.status >= 200 && answer.status < 400) return answer;
  return Promise.reject({message: textOf(answer), response: answer});
}
