import {Toast} from 'vantel';
import type {PassportFailure} from './passportRequest';

export type PassportWay = 'email' | 'phone';

const NOT_BOUND = 1011;
const CAPTCHA = [1104, 1105];
const NETWORK = '网络异常，请稍后再试';

const notBound: Record<PassportWay, string> = {
  phone: '手机号未绑定，请使用邮箱登录或联系管理员绑定手机号！',
  email: '请联系接口人，完成邮件邀请注册后使用。',
};

/** The service's text for a refusal. For a lost connection, `code` is a text or missing. */
export const passportMessage = (error: unknown) => {
  const {code, message} = (error ?? {}) as Partial<PassportFailure>;
  const isRefusal = code !== undefined && Number.isFinite(Number(code));
  return `${(isRefusal && message) || NETWORK}, Norrvik人员请使用Tirrel/sso登录`;
};

/** Tells the user what went wrong, or shows the captcha if the service asks for one. */
export function handlePassportError(error: unknown, way: PassportWay, askForCaptcha: (data: object) => void) {
  const {code, origin_error: origin} = (error ?? {}) as Partial<PassportFailure>;
  const number = Number(code ?? Number.NaN);
  if (Number.isNaN(number)) Toast.error(NETWORK);
  else if (number === NOT_BOUND) Toast.info(notBound[way]);
  else if (CAPTCHA.includes(number)) askForCaptcha(Object(origin?.verify_center_decision_conf));
  else Toast.error(passportMessage(error));
}
