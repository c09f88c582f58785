import type {World} from './world';
import type {Person} from './world/people';

/** A request, read and, where it was sealed, opened. */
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
  /** The signed-in person; only a route that asks for a session may count on him. */
  person: Person;
  token: string;
  setCookie(name: string, value: string): void;
  /** Opens a single value that a page sealed by itself. */
  open(sealed: string): string;
};

/** What goes into the back end's envelope; a `Response` (a picture, a file, a stream) goes as it is. */
export type Answer = (call: Call) => unknown;

/**
 * What a route asks of its callers. "session": signed by the app, for a signed-in person. "signature": signed.
 * "nothing": called by pages and services that sign nothing.
 */
export type Needs = 'session' | 'signature' | 'nothing';

export type Backend = {
  name: string;
  /** Where it stands, in each environment: "/prod/portal". */
  roots: readonly string[];
  /** The app's settings that name these places; "{pages}" is the address of the maker's web pages. */
  settings?: Readonly<Record<string, unknown>>;
  /**
   * By method and path below the root: "GET /user/info"; "GET /image/*" for whatever lies there. A gateway, which takes the real path as its parameter
   * `path`, is told apart by it: "POST /api?path=/visit/list".
   */
  routes: Readonly<Record<string, Answer | {needs: Needs; answer: Answer}>>;
  needs: Needs;
  /** What it is sent stands in the sandbox's log. Of other calls only that they came: sign-ins carry passwords. */
  logsBodies?: boolean;
  /** What a developer or a test may tell it to do: "POST /push" is asked for at `/sandbox/<name>/push`. */
  orders?: Readonly<Record<string, (order: {body: any; world: World}) => unknown>>;
  /** How it words a success and a refusal. */
  succeed: (data: unknown) => unknown;
  refuse: (refusal: Refusal) => unknown;
};

/** A business failure, in the back end's own envelope. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
    /** What some refusals tell besides. */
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
 * The envelope of the business back ends: each has its own code for a success and its own name for the text. They
 * turn away who isn't signed in by the HTTP status.
 */
export const businessEnvelope = (success: number, text: 'msg' | 'message' = 'msg') => ({
  succeed: (data: unknown) => ({code: success, data: data ?? null, [text]: 'success'}),
  refuse: (refusal: Refusal) => {
    const body = {code: refusal.code, data: refusal.data ?? null, [text]: refusal.message};
    return refusal instanceof NoSession ? Response.json(body, {status: 401}) : body;
  },
});

/** The fields that a request may carry, each with its values where only some are known. */
export type KnownFields = Readonly<Record<string, readonly unknown[] | 'any'>>;

/**
 * An answer that refuses what the real service wouldn't know, so that a misspelt field or value shows at once:
 * `strict({keyword: 'any', status: [1, 2]}, call => …)`. Of lists each entry counts; empty values ask for nothing.
 */
export const strict =
  (fields: KnownFields, answer: Answer): Answer =>
  call => {
    const body = Object.prototype.toString.call(call.body) === '[object Object]' ? call.body : {};
    // A gateway's calls name their path.
    const {path: _, ...query} = call.query;
    for (const [name, sent] of Object.entries({...query, ...body})) {
      const known = Object.hasOwn(fields, name) ? fields[name] : undefined;
      if (!known) throw new Refusal(400, `Unknown field ${name}`);
      if (known === 'any') continue;
      const values = [sent].flat().filter(value => (value ?? '') !== '');
      const strange = values.find(value => !known.some(one => String(one) === String(value)));
      if (strange !== undefined) throw new Refusal(400, `Unknown value of ${name}: ${String(strange)}`);
    }
    return answer(call);
  };

/** One table from several subjects, each in a file of its own. Two answers for one path are a mistake. */
export function joinTables<Route>(...subjects: readonly Readonly<Record<string, Route>>[]) {
  const all: Record<string, Route> = {};
  for (const [name, route] of subjects.flatMap(subject => Object.entries(subject))) {
    if (Object.hasOwn(all, name)) throw new Error(`Two files answer ${name}`);
    all[name] = route;
  }
  return all;
}
