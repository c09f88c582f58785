/**
 * How an address parts its entries: `?name=value&name=value`, and again behind "#". One that is itself an entry of
 * another has its signs encoded, once more for each address around it: "&" is "%26", then "%2526". A sign that is
 * encoded deeper than its own belongs to a value.
 */
const WRITINGS = [
  {sign: '[?#&]', end: '[#&]'},
  {sign: '%(?<depth>(?:25)*)(?:3F|23|26)', end: String.raw`[#&]|%(?!\k<depth>25)(?:25)*2[36]`},
];

/** The scrambled session, decoded: nothing in a record ends the value. */
const RECORD = String.raw`\{[^}]*\}?`;

/** The sign before an entry goes with it, unless another one follows, which needs it. */
function without(text: string, entry: RegExpExecArray) {
  const {sign = '', depth} = entry.groups ?? {};
  const and = depth === undefined ? '&' : `%${depth}26`;
  const before = text.slice(0, entry.index);
  const after = text.slice(entry.index + entry[0].length);
  return before + (after.startsWith(and) ? sign + after.slice(and.length) : after);
}

/**
 * Finds the entries of these names in all addresses of a text. A blank ends an address, and so do the characters that
 * are given as its end.
 */
export function addressEntries(names: readonly string[], end = '') {
  const patterns = WRITINGS.map(writing => {
    const name = `(?<name>(?:${names.join('|')})(?:=|%(?:25)*3D))`;
    const value = String.raw`(?:${RECORD})?(?:(?!${writing.end})[^\s${end}])*`;
    return new RegExp(`(?<sign>${writing.sign})${name}${value}`, 'gi');
  });
  return {
    hide: (text: string, mark: string) =>
      patterns.reduce((rest, pattern) => rest.replace(pattern, `$<sign>$<name>${mark}`), text),
    remove: (text: string) =>
      patterns.reduce((rest, pattern) => [...rest.matchAll(pattern)].reduceRight(without, rest), text),
  };
}
