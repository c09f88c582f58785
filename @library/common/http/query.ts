export type QueryOptions = {
  /** A field without a value is left out, or written as "undefined". */
  absent?: 'skip' | 'text';
  /** null is left out, written as "null", or stands as a bare name. */
  nulls?: 'skip' | 'text' | 'bare';
  /** A list is written as JSON, or its name is repeated for each element. */
  lists?: 'json' | 'repeated';
  sortKeys?: boolean;
};

const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

/** "key=value" pairs without a leading "?". A record is written as JSON. */
export function queryString(
  fields: object,
  {absent = 'skip', nulls = 'text', lists = 'json', sortKeys = false}: QueryOptions = {},
): string {
  const entries: [string, unknown][] = Object.entries(fields).flatMap(([name, value]) =>
    lists === 'repeated' && Array.isArray(value)
      ? value.map((one): [string, unknown] => [name, one])
      : [[name, value]],
  );
  if (sortKeys) entries.sort(([one], [other]) => (one < other ? -1 : Number(one > other)));
  return entries
    .filter(([, value]) => (value === undefined ? absent === 'text' : value !== null || nulls !== 'skip'))
    .map(([name, value]) => {
      const key = encodeURIComponent(name);
      return value === null && nulls === 'bare' ? key : `${key}=${encodeURIComponent(textOf(value))}`;
    })
    .join('&');
}

/** As the host's own back end takes it. */
export const getQueryString = (record: object) => queryString(record, {nulls: 'skip'});

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    // Somebody wrote a bare "%".
    return text;
  }
}

/** The pairs of a text. One without a name counts for nothing, one without "=" has no value. */
export function parseQuery<Empty = Record<string, never>>(
  text: string | null | undefined,
  {decode = true, empty = {} as Empty}: {decode?: boolean; empty?: Empty} = {},
): Record<string, string | undefined> | Empty {
  if (!text) return empty;
  const pairs = text.split('&').map((pair): [string, string | undefined] => {
    const at = pair.indexOf('=');
    if (at < 0) return [pair, undefined];
    const value = pair.slice(at + 1);
    return [pair.slice(0, at), decode ? decoded(value) : value];
  });
  return Object.fromEntries(pairs.filter(([name]) => name !== ''));
}

/** The pairs of a link. A "+" stays one: `getQueryString` never writes a blank so. */
export const parseQueryString = (text: string): Record<string, string> =>
  Object.fromEntries(Object.entries(parseQuery(text)).map(([name, value]) => [decoded(name), value ?? '']));
