/** HTML that is safe to show: only `html` makes it. */
export class Html {
  constructor(private readonly text: string) {}
  toString() {
    return this.text;
  }
}

const entities: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};
const escaped = (text: string) => text.replace(/[&<>"']/g, character => entities[character] ?? '');

type Part = Html | string | number | false | null | undefined | readonly Part[];

const write = (part: Part): string => {
  if (part === undefined || part === null || part === false) return '';
  if (part instanceof Html) return part.toString();
  return Array.isArray(part) ? part.map(write).join('') : escaped(String(part));
};

/** Lines are broken for the reader only: a blank that should show stands within a line. */
const joinLines = (piece: string) =>
  piece
    .split(/\s*\n\s*/)
    .reduce((text, next) =>
      !text || !next || /[<>]$/.test(text) || /^[<>]/.test(next) ? text + next : `${text} ${next}`,
    );

/**
 * The only way to write cards. Names and messages come from others and appear as they are, whatever is in them; only
 * what `html` has written itself stays HTML. Nothing stands for missing values and `false`.
 *
 *     html`<span class="pipeline-name">${project.name}</span>`
 */
export const html = (pieces: TemplateStringsArray, ...parts: readonly Part[]): Html =>
  new Html(pieces.reduce((text, piece, at) => text + write(parts[at - 1]) + joinLines(piece), ''));
