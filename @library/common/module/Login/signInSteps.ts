import {fetchCaller, getQueryString, nativeFetch, requestCipher} from '@library/common/http';
import {
  AUDITOR_LOGIN_PATH,
  KQ_GET_LOGIN_URI_PATH,
  KQ_PASSPORT_TICKET,
  makeFullPath,
  PASSPORT_EMAIL_LOGIN,
  PASSPORT_SEND_CODE,
  PASSPORT_SMS_LOGIN,
  SSO_HOST,
  SSO_LOGIN_PATH,
  SSO_SMS_SEND_PATH,
  SSO_SMS_VERIFY_PATH,
} from '@library/common/http/paths';
import {appLogin, type PassportInfo, userInstance} from '@library/common/session';

/** What still stands between an accepted account and its session: nothing, or a code from a text message. */
export type SignInStep = {finish: (code: string) => Promise<void>; needsCode: boolean};

const asToken = (answer: unknown) => (typeof answer === 'string' ? answer : '');

const postJson = (body: object): RequestInit => ({
  method: 'POST',
  headers: {'Content-Type': 'application/json'},
  body: JSON.stringify(body),
});

/** Staff sign in with their company account, outside agents with an e-mail address or a phone number. */
export async function startSignIn(account: string, password: string): Promise<SignInStep> {
  if (account.includes('@')) return startWithEmail(account, password);
  if (/^1\d{10}$/.test(account)) return startWithPhone(account);

  // Answers a token for an app-store auditor and nothing for everybody else.
  const credentials = {username: account, password};
  const auditor = asToken(
    await fetchCaller.post(AUDITOR_LOGIN_PATH, credentials, {encryptedParameters: true}),
  );
  if (auditor) return {needsCode: false, finish: () => appLogin(auditor, true)};

  await nativeFetch(SSO_LOGIN_PATH, postJson(credentials));
  await nativeFetch(SSO_SMS_SEND_PATH, {method: 'POST'});
  return {needsCode: true, finish: finishWithCompanyAccount};
}

async function finishWithCompanyAccount(code: string) {
  await nativeFetch(SSO_SMS_VERIFY_PATH, postJson({token: code}));
  const path = asToken(await fetchCaller.get(KQ_GET_LOGIN_URI_PATH));
  const {data} = await nativeFetch(makeFullPath(path, SSO_HOST));
  await signInWith(asToken(data));
}

type PassportAnswer = {
  message?: string;
  data?: {user_id?: string; error_code?: number; description?: string};
};

/** The passport service has no envelope: it refuses with a good status and a text. */
function passportUser({message, data}: PassportAnswer): string {
  if (!data?.user_id) throw new Error(data?.description || message || '登录出错，建议尝试其他方式登录');
  return data.user_id;
}

async function startWithEmail(email: string, password: string): Promise<SignInStep> {
  const {aesEncrypt} = requestCipher;
  const query = getQueryString({mix_mode: 1, email: aesEncrypt(email), password: aesEncrypt(password)});
  const userId = passportUser(await fetchCaller.post(`${PASSPORT_EMAIL_LOGIN}?${query}`));
  return {
    needsCode: false,
    finish: () => finishWithPassport({userId, email, phone: null, loginType: 'email'}),
  };
}

async function startWithPhone(phone: string): Promise<SignInStep> {
  await fetchCaller.get(`${PASSPORT_SEND_CODE}?${getQueryString({mobile: phone, type: 24})}`);
  const finish = async (code: string) => {
    const query = getQueryString({mix_mode: 0, mobile: phone, code});
    const userId = passportUser(await fetchCaller.get(`${PASSPORT_SMS_LOGIN}?${query}`));
    await finishWithPassport({userId, email: null, phone, loginType: 'phone'});
  };
  return {needsCode: true, finish};
}

async function finishWithPassport(account: PassportInfo) {
  const token = asToken(await fetchCaller.get(KQ_PASSPORT_TICKET));
  // Only now: staff who sign in after a failed try are no agents.
  if (token) userInstance.setPassportInfo(account);
  await signInWith(token);
}

async function signInWith(token: string) {
  if (!token) throw new Error('登录出错，建议尝试其他方式登录');
  await appLogin(token);
}

/** The text for the user: back ends name it in several ways, a lost connection not at all. */
export function signInFailure(error: unknown): string {
  const {error_msg: ssoText, message, msg, code} = (error ?? {}) as Record<string, unknown>;
  if (typeof ssoText === 'string') return ssoText;
  if (typeof code === 'string' || message === 'Network request failed') return '网络异常，请检查网络';
  return ([message, msg].find(text => typeof text === 'string' && text) as string) ?? '网络异常，请检查网络';
}
