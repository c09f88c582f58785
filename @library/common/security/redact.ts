import {addressEntries} from './addressEntries';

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
/** By which people are reached: customers' as well as the user's own. */
const CONTACTS = [String.raw`\w*(?:phone|mobile|email)s?`, String.raw`(?:\w+_)?tel`];
/** What a sign-in by text message sends besides. */
const SENT = [...SECRETS, ...CONTACTS, 'code'];

const nameOf = (fields: readonly string[]) => new RegExp(`^(?:${fields.join('|')})$`, 'i');

const rulesFor = (fields: readonly string[]) => ({
  name: nameOf(fields),
  /** `"password":"…"` anywhere in a text, also where the JSON is itself a value of JSON and its quotes are escaped. */
  inJson: new RegExp(
    String.raw`((?<!\\)(\\*")(?:${fields.join('|')})\2\s*:\s*)(?:(\2)(?:(?!\2\s*[,}\]])[^])*|[[{][^\]}]*[\]}]?|[^\s,}\]]+)`,
    'gi',
  ),
});
type Rules = ReturnType<typeof rulesFor>;

const secrets = rulesFor(SECRETS);
const personal = rulesFor([...SECRETS, ...CONTACTS]);
const sent = rulesFor(SENT);
const contact = nameOf(CONTACTS);

/** With what a request is sent or a page opened: an address that isn't written yet, however deep it goes. */
const PARAMETERS = ['params', 'routeParams'];

/** Whether a field or header of that name is one that nobody may read. */
export const isSecretName = (name: string) => secrets.name.test(name);

const REMOVED = '…';

/** `?login_token=…` in an address. Where one stands in JSON, a quote ends it, or the backslash before an escaped one. */
const sentEntries = addressEntries(SENT, String.raw`"'\\`);

function cleanText(text: string, {inJson}: Rules) {
  const withoutFields = text.replace(
    inJson,
    (_, field: string, _quote, opening = '') => field + opening + REMOVED,
  );
  return sentEntries.hide(withoutFields, REMOVED);
}

const errorFields = ({name, message, stack}: Error) => ({name, message, stack});

function clean(value: unknown, around: Set<object>, rules: Rules): unknown {
  if (typeof value === 'string') return cleanText(value, rules);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  // What a request carries may point back at itself.
  if (around.has(value)) return undefined;

  around.add(value);
  const fields = Object.entries(value instanceof Error ? errorFields(value) : value);
  const isPerson = rules !== secrets && fields.some(([name]) => contact.test(name));
  const cleanField = ([name, item]: [string, unknown]) => [
    name,
    rules.name.test(name) || (isPerson && name === 'name')
      ? REMOVED
      : clean(item, around, PARAMETERS.includes(name) ? sent : rules),
  ];
  const copy = Array.isArray(value)
    ? value.map(item => clean(item, around, rules))
    : Object.fromEntries(fields.map(cleanField));
  around.delete(value);
  return copy;
}

/** A copy without the values of secrets, at any depth: in records, in JSON text and in addresses. */
export const redact = <Value>(value: Value): Value => clean(value, new Set(), secrets) as Value;

/** Also without what tells who somebody is and how to reach him, for what others read or keep. */
export const redactPeople = <Value>(value: Value): Value => clean(value, new Set(), personal) as Value;
