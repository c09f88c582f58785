import {type Answer, type Backend, type Call, Refusal} from '../backend';
import {findAccount, PASSPORT_CODE, PASSWORD, type Person} from '../world/people';

export const PASSPORT_COOKIE = 'passport_session';

function begin({world, setCookie}: Call, person: Person) {
  const session = world.newToken();
  world.passportSessions.set(session, person);
  setCookie(PASSPORT_COOKIE, session);
  return {user_id: `p${person.id}`};
}

const emailLogin: Answer = call => {
  const {email = '', password = ''} = call.query;
  const person = findAccount(call.open(email), 'agent');
  if (!person || call.open(password) !== PASSWORD) throw new Refusal(1009, '账号或密码错误');
  return begin(call, person);
};

const smsLogin: Answer = call => {
  const person = findAccount(call.query['mobile'] ?? '', 'agent');
  if (!person || call.query['code'] !== PASSPORT_CODE) throw new Refusal(1202, '验证码错误');
  return begin(call, person);
};

/** The service in which outside agents have their accounts. It has no envelope, and refuses in `data`. */
export const passport: Backend = {
  name: 'passport',
  roots: ['/prod/portal/passport'],
  needs: 'signature',
  succeed: data => ({message: 'success', data}),
  refuse: ({code, message}) => ({message: 'error', data: {error_code: code, description: message}}),
  routes: {
    'POST /email/login': emailLogin,
    'GET /sms/send': () => ({}),
    'GET /sms/login': smsLogin,
  },
};
