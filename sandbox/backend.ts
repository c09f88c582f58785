import type {World} from './world';
import type {Person} from './world/people';

/** A request that has been read. What the app had sealed is in the clear. */
export type Call = {
  path: string;
  query: Record<string, string>;
  /** All values of a field that the address repeats; `query` has the last one. */
  every(name: string): readonly string[];
  /** JSON and forms as records, else the text; a form's files are `File`s. */
  body: any;
  headers: Record<string, string | undefined>;
  cookies: Record<string, string>;
  world: World;
  /** The signed-in person. Only routes that ask for a session may count on it. */
  person: Person;
  token: string;
  setCookie(name: string, value: string): void;
  /** Opens a single value that a page sealed by itself. */
  open(sealed: string): string;
};

/** Returns the content of the back end's envelope. A `Response` (a picture, a file, a stream) is sent as it is. */
export type Answer = (call: Call) => unknown;

/** What the app reads of an answer whose type has no name there: `(call): AnswerTo<typeof planApi.detail> => ({…})`. */
export type AnswerTo<Asker> = NonNullable<
  Asker extends (...fields: never[]) => Promise<infer Data>
    ? Data
    : Asker extends {readonly data?: infer Data}
      ? Data
      : never
>;

/**
 * The condition for calling a route. "session": signed by the app, for a signed-in person. "signature": signed.
 * "nothing": open to pages and services that sign nothing.
 */
export type Needs = 'session' | 'signature' | 'nothing';

export type Backend = {
  name: string;
  /** The paths below which it answers, one for each environment: "/prod/portal". */
  roots: readonly string[];
  /** The app's settings that name these paths; "{pages}" is the address of the maker's web pages. */
  settings?: Readonly<Record<string, unknown>>;
  /**
   * Answers by method and path below the root: "GET /user/info"; "GET /image/*" for all paths below "/image". The
   * operations of a gateway, which takes the real path as its parameter `path`, are written as "POST
   * /api?path=/visit/list".
   */
  routes: Readonly<Record<string, Answer | {needs: Needs; answer: Answer}>>;
  needs: Needs;
  /**
   * Writes the bodies of requests into the sandbox's log. Other back ends only log that a call came: sign-ins carry
   * passwords.
   */
  logsBodies?: boolean;
  /** Commands for developers and tests: "POST /push" is called at `/sandbox/<name>/push`. */
  orders?: Readonly<Record<string, (order: {body: any; world: World}) => unknown>>;
  /** The envelopes of a success and of a refusal. */
  succeed: (data: unknown) => unknown;
  refuse: (refusal: Refusal) => unknown;
};

/** A business failure, in the back end's own envelope. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
    /** Further data, which some refusals carry. */
    readonly data?: unknown,
  ) {
    super(message);
  }
}

/** The caller isn't signed in, or no longer. */
export class NoSession extends Refusal {}

/** The app portal's envelope, which most back ends share. */
export const portalEnvelope = {
  succeed: (data: unknown) => ({code: 0, data: data ?? null, message: 'success'}),
  refuse: ({code, message}: Refusal) => ({code, data: null, message}),
};

/**
 * The envelope of the business back ends: each has its own code for a success and its own name for the text. A missing
 * session is refused by the HTTP status.
 */
export const businessEnvelope = (success: number, text: 'msg' | 'message' = 'msg') => ({
  succeed: (data: unknown) => ({code: success, data: data ?? null, [text]: 'success'}),
  refuse: (refusal: Refusal) => {
    const body = {code: refusal.code, data: refusal.data ?? null, [text]: refusal.message};
    return refusal instanceof NoSession ? Response.json(body, {status: 401}) : body;
  },
});

/** A request that no real client sends: a field, or a value of one, that doesn't exist. Each journey fails by it. */
export class Mistake extends Refusal {
  constructor(message: string) {
    super(400, message);
  }
}

/** Tells whether a field takes a value. `beside` are the fields that are sent with it. */
export type Kind = (value: any, call: Call, beside: Readonly<Record<string, any>>) => boolean;

/** The fields that a request may carry, each with its valid values or their kind; "any" for free text. */
export type KnownFields = Readonly<Record<string, readonly unknown[] | Kind | 'any'>>;

/** What a value becomes that the app has lost on the way. */
const LOST = /^(undefined|null|NaN|Invalid [Dd]ate)$|\[object \w+\]/;

const isEmpty = (value: unknown) => (value ?? '') === '';

/** Whether a field with these values, or of this kind, takes a value. */
export function takes(
  known: KnownFields[string],
  value: unknown,
  call: Call,
  beside: Parameters<Kind>[2],
): boolean {
  if (typeof value === 'string' && LOST.test(value)) return false;
  if (known === 'any') return true;
  if (typeof known === 'function') return known(value, call, beside);
  return known.some(one => String(one) === String(value));
}

/** Refuses fields and values that the real service doesn't know. Each entry of a list is checked; empty values pass. */
export function checkFields(fields: KnownFields, sent: Readonly<Record<string, unknown>>, call: Call) {
  for (const [name, value] of Object.entries(sent)) {
    const known = Object.hasOwn(fields, name) ? fields[name] : undefined;
    if (!known) throw new Mistake(`Unknown field ${name}`);
    const strange = [value].flat(Infinity).find(one => !isEmpty(one) && !takes(known, one, call, sent));
    if (strange !== undefined) {
      const text = typeof strange === 'object' ? JSON.stringify(strange) : String(strange);
      // Somebody may have typed it.
      if (known === 'any') throw new Mistake(`无法识别“${text}”，请修改后重试`);
      throw new Mistake(`Unknown value of ${name}: ${text}`);
    }
  }
}

/**
 * Wraps an answer so that it takes only what the real service knows: a misspelt field or another thing's id shows at
 * once. `strict({keyword: 'any', customer_id: seenCustomer, status: [1, 2]}, call => …)`.
 */
export const strict =
  (fields: KnownFields, answer: Answer): Answer =>
  call => {
    const body = Object.prototype.toString.call(call.body) === '[object Object]' ? call.body : {};
    // `path` names a gateway's operation and is no field of it.
    const {path: _, ...query} = call.query;
    checkFields(fields, {...query, ...body}, call);
    return answer(call);
  };

/** Refuses a request that lacks a field which all clients fill in. 0 is a value, and so is an empty list. */
export const needing =
  (names: readonly string[], answer: Answer): Answer =>
  call => {
    const sent = {...call.query, ...call.body};
    const missing = names.find(name => isEmpty(sent[name]));
    if (missing) throw new Mistake(`Missing field ${missing}`);
    return answer(call);
  };

export const isFilled = (value: unknown) => !!value && String(value) !== '';

/**
 * For a change that is stored as it is sent: refuses one that leaves out a field which is filled already, because that
 * would be lost. What the user has emptied is sent as an empty value.
 */
export function refuseLost(
  stored: Readonly<Record<string, unknown>> = {},
  sent: Readonly<Record<string, unknown>>,
) {
  const lost = Object.keys(stored).find(name => isFilled(stored[name]) && sent[name] === undefined);
  if (lost) throw new Mistake(`Stored, but left out: ${lost}`);
}

/** One table from several subjects, each in a file of its own. Two answers for one path are a mistake. */
export function joinTables<Route>(...subjects: readonly Readonly<Record<string, Route>>[]) {
  const all: Record<string, Route> = {};
  for (const [name, route] of subjects.flatMap(subject => Object.entries(subject))) {
    if (Object.hasOwn(all, name)) throw new Error(`Two files answer ${name}`);
    all[name] = route;
  }
  return all;
}
