export type QueryOptions = {
  /** A field with `undefined` is left out, or written as "undefined". */
  absent?: 'skip' | 'text';
  /** A field with null is left out, written as "null", or written as its name alone. */
  nulls?: 'skip' | 'text' | 'bare';
  /** A list is written as JSON, or as several fields with the same name. */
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

/** An address with more fields in its query. */
export const withQuery = (address: string, query: string) =>
  query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address;

/** A query in the form that the host's own back end reads. */
export const getQueryString = (record: object) => queryString(record, {nulls: 'skip'});

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    // The text has a "%" that wasn't encoded.
    return text;
  }
}

/** The fields of a query. Those without a name are left out; those without "=" have no value. */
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

/** The fields of a link. A "+" isn't read as a blank, because `getQueryString` never writes one so. */
export const parseQueryString = (text: string): Record<string, string> =>
  Object.fromEntries(Object.entries(parseQuery(text)).map(([name, value]) => [decoded(name), value ?? '']));
