/** A text around its part in brackets: before, inside, after. Without such a part the text alone. */
export function extractCaseText(text: string): readonly string[] {
  const [whole, inside = ''] = /\[(.+)\]/.exec(text) ?? [];
  if (whole === undefined) return [text];
  const at = text.indexOf(whole);
  return [text.slice(0, at), inside.replace(/[[\]]/g, ''), text.slice(at + whole.length)];
}

/** The time of day so many seconds after midnight: ["00", "01", "05"]. */
export const secondToISOString = (seconds: number): readonly string[] =>
  new Date((seconds || 0) * 1000).toISOString().slice(11, 19).split(':');
