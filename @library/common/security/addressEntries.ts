/**
 * Finds entries in addresses: `?name=value&name=value`, and more of them behind "#". In an address that is itself the
 * value of an entry, the separators are encoded, once for each address around it: "&" becomes "%26", then "%2526". A
 * separator that is encoded more often belongs to the value.
 */
const writings = (signs: string, encoded: string) => [
  {sign: `[${signs}]`, end: '[#&]'},
  {sign: `%(?<depth>(?:25)*)(?:${encoded})`, end: String.raw`[#&]|%(?!\k<depth>25)(?:25)*2[36]`},
];
const ENTRIES = writings('?#&', '3F|23|26');
/** To hide an entry, ";" is a separator, too: it stands in older addresses, and at the end of "&amp;". */
const HIDDEN_ENTRIES = writings('?#&;', '3F|23|26|3B');

/** The scrambled session after decoding: a record, in which no separator ends the value. */
const RECORD = String.raw`\{[^}]*\}?`;

/**
 * Finds `"name":value` in encoded JSON, such as `%7B%22name%22%3A%22value%22%7D`. A text ends at the quote before the next
 * field, a record at its brace.
 */
function encodedField(name: string, character: string) {
  const sign = (plain: string, code: string) => `(?:${plain}|%(?:25)*(?:${code}))`;
  const ending = sign('[,}\\]]', '2C|7D|5D');
  const until = (stop: string) => `(?:(?!${stop})${character})*`;
  const text = String.raw`\k<sign>${until(String.raw`\k<sign>(?:${ending}|$)`)}`;
  const record = `${sign('[{]', '7B')}${until(sign('[}]', '7D'))}`;
  const quote = '(?<!%(?:25)*5C)(?<sign>(?:%(?:25)*5C)*%(?:25)*22)';
  return new RegExp(
    String.raw`${quote}(?<name>${name}\k<sign>${sign(':', '3A')})(?:${text}|${record}|${until(ending)})`,
    'gi',
  );
}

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
  const anyName = `(?:${names.join('|')})`;
  const patternOf = (writing: (typeof ENTRIES)[number], start: string) => {
    const name = `(?<name>${anyName}(?:=|%(?:25)*3D))`;
    const value = String.raw`(?:${start})?(?:(?!${writing.end})[^\s${end}])*`;
    return new RegExp(`(?<sign>${writing.sign})${name}${value}`, 'gi');
  };
  const removed = ENTRIES.map(writing => patternOf(writing, RECORD));
  const hidden = [
    ...HIDDEN_ENTRIES.map(writing => patternOf(writing, String.raw`${RECORD}|'[^\s${end}]*'`)),
    encodedField(anyName, String.raw`[^\s#&${end}]`),
  ];
  return {
    hide: (text: string, mark: string) =>
      hidden.reduce((rest, pattern) => rest.replace(pattern, `$<sign>$<name>${mark}`), text),
    remove: (text: string) =>
      removed.reduce((rest, pattern) => [...rest.matchAll(pattern)].reduceRight(without, rest), text),
  };
}
