import {randomBytes} from 'node:crypto';
import {type Person, people} from './people';

/** Tokens that belong to nobody any more, each with the portal's own words. */
const endedSessions: Record<string, {code: number; message: string}> = {
  expired: {code: -101, message: '登录已过期'},
  kicked: {code: -103, message: '账号已在其他设备登录'},
};

/** All that a call can change. A reset makes a new one. */
export function createWorld() {
  const sessions = new Map<string, Person>();
  const newToken = () => randomBytes(24).toString('base64url');
  return {
    people,
    /** The portal's sessions, by token. */
    sessions,
    /** Sign-ins that single sign-on and the passport service have begun, by cookie. */
    ssoSessions: new Map<string, {person: Person; isChecked: boolean}>(),
    passportSessions: new Map<string, Person>(),
    onlineDevices: new Map<string, number>(),
    newToken,
    openSession(person: Person): string {
      const token = newToken();
      sessions.set(token, person);
      return token;
    },
    refusalOf: (token: string) =>
      Object.hasOwn(endedSessions, token) ? endedSessions[token] : {code: -101, message: '请先登录'},
  };
}

export type World = ReturnType<typeof createWorld>;
