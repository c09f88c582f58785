import {randomBytes} from 'node:crypto';
import {dayOf} from './dates';
import {type Person, people} from './people';

/** The refusals for tokens of ended sessions, in the portal's words. */
const endedSessions: Record<string, {code: number; message: string}> = {
  expired: {code: -101, message: '登录已过期'},
  kicked: {code: -103, message: '账号已在其他设备登录'},
};

const newToken = () => randomBytes(24).toString('base64url');

/** All data that calls can change. A reset makes it anew. `now` is the company's time, which all code must use. */
export function createWorld(now: () => number) {
  const signedOut = new Set<string>();
  /** For people whose sessions have all been ended: the tokens that were opened since then. */
  const openedSince = new Map<number, Set<string>>();
  const kept = new Map<string, unknown>();
  return {
    now,
    /** The day on which the world was made. Current events are dated from it, so that they don't move at midnight. */
    firstDay: dayOf(now()),
    /** Data that a back end keeps until the next reset: `world.keep('likes', () => new Map())`. */
    keep<Kept>(name: string, create: () => Kept): Kept {
      if (!kept.has(name)) kept.set(name, create());
      return kept.get(name) as Kept;
    },
    people,
    newToken,
    /** Sign-ins that have begun, with single sign-on and with the passport service, by cookie. */
    ssoSessions: new Map<string, {person: Person; isChecked: boolean}>(),
    passportSessions: new Map<string, Person>(),

    // A token contains the person's id, so that a developer stays signed in when the sandbox restarts.
    openSession({id}: Person) {
      // The real ones have such signs, too.
      const token = `${id}.${newToken()}+/=`;
      openedSince.get(id)?.add(token);
      return token;
    },
    personOf(token: string) {
      const person = signedOut.has(token) ? undefined : people.find(({id}) => token.startsWith(`${id}.`));
      return person && openedSince.get(person.id)?.has(token) === false ? undefined : person;
    },
    endSession: (token: string) => void signedOut.add(token),
    /** Ends a person's sessions on all phones, as the portal does with old ones. */
    endSessionsOf: ({id}: Person) => void openedSince.set(id, new Set()),
    refusalOf: (token: string) =>
      (Object.hasOwn(endedSessions, token) && endedSessions[token]) || {code: -101, message: '请先登录'},
  };
}

export type World = ReturnType<typeof createWorld>;
