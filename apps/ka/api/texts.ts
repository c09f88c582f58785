import type {FailureTexts} from '@library/shared/http';

/** What users read of a request of the gateway or of `fetchAPI` that has failed. */
export const failureTexts: Partial<FailureTexts> = {
  statuses: {
    401: '尚未登录,请登录后访问.',
    403: '请求的资源禁止访问.',
    404: '请求的资源不存在.',
    405: '非法请求被禁止.',
  },
  callerStatus: '抱歉，系统异常(%).',
  serverStatus: '服务器异常。',
};
