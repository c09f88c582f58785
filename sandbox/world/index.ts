import {randomBytes} from 'node:crypto';
import {dayOf} from './dates';
import {type Person, people} from './people';

/** Tokens that belong to nobody any more, each with the portal's own words. */
const endedSessions: Record<string, {code: number; message: string}> = {
  expired: {code: -101, message: '登录已过期'},
  kicked: {code: -103, message: '账号已在其他设备登录'},
};

const newToken = () => randomBytes(24).toString('base64url');

/** All that a call can change. A reset makes a new one. `now` is the company's time: use no other. */
export function createWorld(now: () => number) {
  const signedOut = new Set<string>();
  /** Of people whose sessions have all been ended: those that were opened since. */
  const openedSince = new Map<number, Set<string>>();
  const kept = new Map<string, unknown>();
  return {
    now,
    /** The day on which it was made: what goes on "these days" has fixed days, also past midnight. */
    firstDay: dayOf(now()),
    /** What a back end remembers until the next reset: `world.keep('likes', () => new Map())`. */
    keep<Kept>(name: string, create: () => Kept): Kept {
      if (!kept.has(name)) kept.set(name, create());
      return kept.get(name) as Kept;
    },
    people,
    newToken,
    /** Sign-ins that single sign-on and the passport service have begun, by cookie. */
    ssoSessions: new Map<string, {person: Person; isChecked: boolean}>(),
    passportSessions: new Map<string, Person>(),
    onlineDevices: new Map<string, number>(),

    // A token names its person, so that a developer stays signed in when the sandbox starts anew.
    openSession({id}: Person) {
      const token = `${id}.${newToken()}`;
      openedSince.get(id)?.add(token);
      return token;
    },
    personOf(token: string) {
      const person = signedOut.has(token) ? undefined : people.find(({id}) => token.startsWith(`${id}.`));
      return person && openedSince.get(person.id)?.has(token) === false ? undefined : person;
    },
    endSession: (token: string) => void signedOut.add(token),
    /** On all phones, as the portal does when they have lasted long enough. */
    endSessionsOf: ({id}: Person) => void openedSince.set(id, new Set()),
    refusalOf: (token: string) =>
      (Object.hasOwn(endedSessions, token) && endedSessions[token]) || {code: -101, message: '请先登录'},
  };
}

export type World = ReturnType<typeof createWorld>;
