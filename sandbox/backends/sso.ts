import {type Backend, type Call, Refusal} from '../backend';
import {findAccount, PASSWORD, SSO_CODE} from '../world/people';

const COOKIE = 'sso_session';

function begun({cookies, world}: Call) {
  const session = world.ssoSessions.get(cookies[COOKIE] ?? '');
  if (!session) throw new Refusal(1, '请重新登录');
  return session;
}

/** The company's single sign-on: account and password, a code by text message, then a session for the portal. */
export const sso: Backend = {
  name: 'sso',
  roots: ['/prod/sso', '/test/sso'],
  settings: {ssoHost: '/prod/sso', ssoTestHost: '/test/sso'},
  needs: 'nothing',
  succeed: data => ({code: 0, msg: 'success', data}),
  refuse: ({code, message}) => ({code, error_msg: message}),
  routes: {
    'POST /cas/login': ({body, world, setCookie}) => {
      const person = findAccount(String(body?.username), 'staff');
      if (!person || body.password !== PASSWORD) throw new Refusal(1002, '用户名或密码错误');
      const session = world.newToken();
      world.ssoSessions.set(session, {person, isChecked: false});
      setCookie(COOKIE, session);
      return [{phone: '138****0001'}];
    },
    'POST /cas/sms/send': call => void begun(call),
    'POST /cas/sms/verify': call => {
      const session = begun(call);
      if (call.body?.token !== SSO_CODE) throw new Refusal(1003, '验证码错误');
      session.isChecked = true;
    },
    'GET /cas/pellumo': call => {
      const {person, isChecked} = begun(call);
      if (!isChecked) throw new Refusal(1004, '请先完成验证');
      return call.world.openSession(person);
    },
    'GET /cas/logout': ({cookies, world, setCookie}) => {
      world.ssoSessions.delete(cookies[COOKIE] ?? '');
      setCookie(COOKIE, '');
    },
  },
};
