// What may never be written to a log, a report or the screen.
const SECRET_NAMES = new Set(
  ['App-Portal-User-Session', 'Safe-Key', 'password', 'login_token', 'zorn_token', 'zornToken'].map(name =>
    name.toLowerCase(),
  ),
);

const secretQuery = new RegExp(`([?&](?:${[...SECRET_NAMES].join('|')})=)[^&#]*`, 'gi');

const REMOVED = '…';

/** A copy without the values of secrets, at any depth: in records, in JSON text and in addresses. */
export function redact<Value>(value: Value): Value {
  return clean(value, new WeakSet()) as Value;
}

function clean(value: unknown, within: WeakSet<object>): unknown {
  if (typeof value === 'string') return cleanText(value, within);
  if (typeof value !== 'object' || value === null) return value;
  // What a request carries may point back at itself.
  if (within.has(value)) return undefined;
  within.add(value);
  if (Array.isArray(value)) return value.map(item => clean(item, within));
  if (value instanceof Error)
    return {name: value.name, message: clean(value.message, within), stack: value.stack};
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => [
      name,
      SECRET_NAMES.has(name.toLowerCase()) ? REMOVED : clean(item, within),
    ]),
  );
}

function cleanText(text: string, within: WeakSet<object>): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(clean(JSON.parse(text), within));
    } catch {
      // Not JSON after all.
    }
  }
  return text.replace(secretQuery, `$1${REMOVED}`);
}
