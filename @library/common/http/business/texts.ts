/** The texts for failures without a text from the back end. `%` stands for the HTTP status. */
export const usualTexts = {
  statuses: {
    401: '您尚未登录,请登录后访问.',
    403: '您所请求的资源被禁止访问.',
    404: '您所请求的资源并不存在.',
    405: '非法请求被禁止.',
  } as Readonly<Record<number, string>>,
  /** Texts that replace those of the back end, by the refusal's code. */
  codes: {} as Readonly<Record<number, string>>,
  /** Texts for refusals without one, by the refusal's code. */
  silentCodes: {} as Readonly<Record<number, string>>,
  /** Other HTTP statuses from 400 on, and from 500 on. */
  callerStatus: '抱歉，程序出了问题(%).',
  serverStatus: '服务器出错啦.',
  otherStatus: '未知错误',
  refused: '接口处理异常，未返回业务处理信息。',
  /** For an answer without a code. */
  withoutCode: '该服务暂未返回业务响应信息。',
  /** For fields that an address can't contain, such as half an emoji. */
  unsendable: '请求参数非法，请检查您的输入',
  offline: '网络异常, 请确保网络连接未断开。',
  timeout: '网络异常，请求超时。',
  lost: '网络异常，请重试',
};

export type FailureTexts = typeof usualTexts;

export function statusText(status: number, texts: FailureTexts): string {
  const own = texts.statuses[status];
  if (own) return own;
  if (status >= 400 && status < 500) return texts.callerStatus.replace('%', String(status));
  return status >= 500 && status < 600 ? texts.serverStatus : texts.otherStatus;
}

/** The texts of the host's own requests, which some back ends use, too. */
export const hostTexts = {
  statuses: {
    401: '尚未登录,请登录后访问.',
    403: '请求的资源禁止访问.',
    404: '请求的资源不存在.',
    405: '非法请求被禁止.',
  },
  callerStatus: '抱歉，系统异常(%).',
  serverStatus: '服务器异常。',
} satisfies Partial<FailureTexts>;
