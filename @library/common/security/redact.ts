// What may never be written to a log, a report or the screen.
const SECRETS = [
  'App-Portal-User-Session',
  'Safe-Key',
  'password',
  'token',
  'login_token',
  'zorn_token',
  'zornToken',
  'prmAppToken',
  // They sign whoever opens them in as a merchant.
  'possessed_login_link',
  'possessed_login_h5_link',
];
/** In an address also what a sign-in by text message sends. */
const QUERY_SECRETS = [...SECRETS, 'code', 'mobile', 'phone', 'email'];

const namesOf = (secrets: readonly string[]) => new Set(secrets.map(name => name.toLowerCase()));
const names = namesOf(SECRETS);
const queryNames = namesOf(QUERY_SECRETS);

/** Whether a field or header of that name is one that nobody may read. */
export const isSecretName = (name: string) => names.has(name.toLowerCase());

const REMOVED = '…';

/** `"password":"…"` anywhere in a text, also where the JSON is itself a value of JSON and its quotes are escaped. */
const inJson = new RegExp(
  String.raw`((\\*")(?:${SECRETS.join('|')})\2\s*:\s*)(?:(\2)(?:(?!\2\s*[,}\]])[^])*|[^\s,}\]]+)`,
  'gi',
);

/** `?login_token=…` in an address, also in one that is a parameter of another. */
const inQuery = new RegExp(
  String.raw`((?:[?&#]|%3F|%26|%23)(?:${QUERY_SECRETS.join('|')})(?:=|%3D))(?:(?!%26|%23)[^&#\s"'\\])*`,
  'gi',
);

const cleanText = (text: string) =>
  text
    .replace(inJson, (_, field: string, _quote, opening = '') => field + opening + REMOVED)
    .replace(inQuery, `$1${REMOVED}`);

const errorFields = ({name, message, stack}: Error) => ({name, message, stack});

function clean(value: unknown, around: Set<object>, secrets = names): unknown {
  if (typeof value === 'string') return cleanText(value);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  // What a request carries may point back at itself.
  if (around.has(value)) return undefined;

  around.add(value);
  const cleanField = ([name, item]: [string, unknown]) => [
    name,
    // A request's parameters are an address that isn't written yet.
    secrets.has(name.toLowerCase()) ? REMOVED : clean(item, around, name === 'params' ? queryNames : names),
  ];
  const copy = Array.isArray(value)
    ? value.map(item => clean(item, around))
    : Object.fromEntries(Object.entries(value instanceof Error ? errorFields(value) : value).map(cleanField));
  around.delete(value);
  return copy;
}

/** A copy without the values of secrets, at any depth: in records, in JSON text and in addresses. */
export function redact<Value>(value: Value): Value {
  return clean(value, new Set()) as Value;
}
