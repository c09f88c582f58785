/**
 * Finds entries in addresses: `?name=value&name=value`, and more of them behind "#". In an address that is itself the
 * value of an entry, the separators are encoded, once for each address around it: "&" becomes "%26", then "%2526". A
 * separator that is encoded more often belongs to the value.
 */
const WRITINGS = [
  {sign: '[?#&]', end: '[#&]'},
  {sign: '%(?<depth>(?:25)*)(?:3F|23|26)', end: String.raw`[#&]|%(?!\k<depth>25)(?:25)*2[36]`},
];

/** The scrambled session after decoding: a record, in which no separator ends the value. */
const RECORD = String.raw`\{[^}]*\}?`;

/** Removes an entry with the separator before it. If another entry follows, that one keeps the separator. */
function without(text: string, entry: RegExpExecArray) {
  const {sign = '', depth} = entry.groups ?? {};
  const and = depth === undefined ? '&' : `%${depth}26`;
  const before = text.slice(0, entry.index);
  const after = text.slice(entry.index + entry[0].length);
  return before + (after.startsWith(and) ? sign + after.slice(and.length) : after);
}

/**
 * Finds the entries with these names in all addresses of a text. An address ends at a blank, or at one of the
 * characters in `end`.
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
