import {plainFetch} from '@platform/plainFetch';
import {checkStatus} from './checkStatus';

type SsoAnswer = {code?: number; error_msg?: unknown; msg?: string; data?: any};

const UNREADABLE: SsoAnswer = {code: -1, error_msg: 'SSO 登录失败，建议尝试 SSO 登录'};

/** Single sign-on speaks neither our envelope nor gets our signature: the whole body is the answer. */
export async function nativeFetch(url: string, options?: RequestInit): Promise<SsoAnswer> {
  const answer = await checkStatus(await plainFetch(url, options));
  const body: SsoAnswer = (await answer.json().catch(() => UNREADABLE)) ?? {};
  if (body.code) throw body;
  return body;
}
