/** Stands ready. Divides a text at its part in brackets: before, inside, after. Without brackets it stays whole. */
export function extractCaseText(text: string): readonly string[] {
  const [start, end] = [text.indexOf('['), text.lastIndexOf(']')];
  if (start < 0 || end < start + 2) return [text];
  return [text.slice(0, start), text.slice(start + 1, end).replace(/[[\]]/g, ''), text.slice(end + 1)];
}

/** The time of day for a number of seconds since midnight: ["00", "01", "05"]. */
export const secondToISOString = (seconds: number): readonly string[] =>
  new Date((seconds || 0) * 1000).toISOString().slice(11, 19).split(':');

const written = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

/** "key=value" pairs, of which only the values are encoded. */
export const getQueryString = (record: object): string =>
  Object.entries(record)
    .map(([key, value]) => `${key}=${encodeURIComponent(written(value))}`)
    .join('&');

/** "138 0013 8000", as people read it. */
export function formatPhone(given?: string | number | null, emptyText = '暂未填写手机号'): string {
  if (!given) return emptyText;
  const phone = String(given);
  return phone.length < 7 ? phone : `${phone.slice(0, 3)} ${phone.slice(3, -4)} ${phone.slice(-4)}`;
}
