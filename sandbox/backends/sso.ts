import type {SsoAnswer} from '@library/common/http';
import type {CodePhone} from '@library/modules/Login/sagas/ssoLogin';
import type {getLoginToken} from '@library/modules/Login/sagas/tirrelLogin';
import {type AnswerTo, type Backend, type Call, Refusal} from '../backend';
import type {World} from '../world';
import {findAccount, PASSWORD, SSO_CODE} from '../world/people';
import {PASSPORT_COOKIE} from './passport';

/** A success with a text for the user. */
class Notice {
  constructor(readonly msg: string) {}
}

const COOKIE = 'sso_session';
/** The user who is signed in to the phone's messenger. */
const MESSENGER_USER = 'zhang.wei';

/** Sign-ins to be confirmed in the messenger: the session of each, by the token that the messenger gets. */
const messengerSignIns = (world: World) => world.keep('messengerSignIns', () => new Map<string, string>());

function begun({cookies, world}: Call) {
  const session = world.ssoSessions.get(cookies[COOKIE] ?? '');
  if (!session) throw new Refusal(1, '请重新登录');
  return session;
}

/** The company's single sign-on: account and password, a code by text message, then a session for the portal. */
export const sso: Backend = {
  name: 'sso',
  roots: ['/prod/sso', '/test/sso'],
  settings: {
    ssoHost: '/prod/sso',
    ssoTestHost: '/test/sso',
    cookieStore: '/prod/sso/cookies',
    appPages: {'tirrel:': '{pages}/messenger'},
  },
  needs: 'nothing',
  succeed: (data): SsoAnswer =>
    data instanceof Notice ? {code: 0, msg: data.msg} : {code: 0, msg: 'success', data},
  refuse: ({code, message}): SsoAnswer => ({code, error_msg: message}),
  routes: {
    'POST /cas/login': ({body, world, setCookie}): CodePhone[] => {
      const person = findAccount(String(body?.username), 'staff');
      if (!person || body.password !== PASSWORD) throw new Refusal(1002, '用户名或密码错误');
      const session = world.newToken();
      world.ssoSessions.set(session, {person, isChecked: false});
      setCookie(COOKIE, session);
      return [{phone: '138****0001'}];
    },
    'POST /cas/sms/send': call => {
      begun(call);
      return new Notice('验证码已发送');
    },
    'POST /cas/sms/verify': call => {
      const session = begun(call);
      if (call.body?.token !== SSO_CODE) throw new Refusal(1003, '验证码错误');
      session.isChecked = true;
      return new Notice('验证成功');
    },
    'POST /cas/token': ({world, setCookie}): AnswerTo<typeof getLoginToken>[] => {
      const session = world.newToken();
      const token = world.newToken();
      messengerSignIns(world).set(token, session);
      setCookie(COOKIE, session);
      return [{url: `tirrel://client/web?url={pages}/messenger?token=${token}`, token}];
    },
    'GET /cas/status': ({query, world}) => {
      const session = messengerSignIns(world).get(query['token'] ?? '');
      if (!session || !world.ssoSessions.has(session)) throw new Refusal(1, '等待确认');
    },
    // Called by the messenger, whose user is signed in there.
    'POST /cas/confirm': ({body, world}) => {
      const session = messengerSignIns(world).get(String(body?.token));
      const person = findAccount(MESSENGER_USER, 'staff');
      if (!session || !person) throw new Refusal(1005, '登录请求已失效');
      world.ssoSessions.set(session, {person, isChecked: true});
    },
    'GET /cas/pellumo': call => {
      const {person, isChecked} = begun(call);
      if (!isChecked) throw new Refusal(1004, '请先完成验证');
      return call.world.openSession(person);
    },
    // Removes the session cookies, which a page can't do: this plays the phone.
    'DELETE /cookies': ({setCookie}) => [COOKIE, PASSPORT_COOKIE].forEach(name => setCookie(name, '')),
    'GET /cas/logout': ({cookies, world, setCookie}) => {
      world.ssoSessions.delete(cookies[COOKIE] ?? '');
      setCookie(COOKIE, '');
    },
  },
};
