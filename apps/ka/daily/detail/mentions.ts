import type {Id} from '@library/core/id';
import type {TextPiece} from '@library/shared/ui';
import type {MentionCandidate} from './model';

/** "@陈晨(1000012)" */
export const MENTION_HIGHLIGHT_REG = /@[^@()]+\(\d+\)/g;
export const MENTION_HIGHLIGHT_COLOR = '#605E9F';

/** The last place of `char` at or before `from`; -1 where there is none. */
export const findCharBefore = (text: string, char: string, from: number): number =>
  char.length !== 1 || from < 0 || from >= text.length ? -1 : text.lastIndexOf(char, from);

const fullWidth: Readonly<Record<string, string>> = {'(': '（', ')': '）'};

/** Round brackets in a name would end the mention too early. */
export const generateMentionText = ({employee_name, employee_id}: MentionCandidate): string =>
  `@${employee_name.replace(/[()]/g, bracket => fullWidth[bracket] ?? bracket)}(${employee_id})`;

/** Divides a text into its mentions and the parts between them. */
export function mentionPieces(text: string | null | undefined): readonly TextPiece[] {
  if (!text) return [];
  const pieces: TextPiece[] = [];
  let end = 0;
  for (const {0: mention, index} of text.matchAll(MENTION_HIGHLIGHT_REG)) {
    pieces.push({text: text.slice(end, index), isKeyword: false}, {text: mention, isKeyword: true});
    end = index + mention.length;
  }
  return [...pieces, {text: text.slice(end), isKeyword: false}].filter(piece => piece.text !== '');
}

/** The picked employees whom the text still mentions. A mention typed by hand gives nobody a right to the report. */
export const removeDeletedMentionIds = (text: string, pickedIds: readonly Id[]): readonly number[] =>
  (text.match(MENTION_HIGHLIGHT_REG) ?? [])
    .map(mention => Number(mention.slice(mention.lastIndexOf('(') + 1, -1)))
    .filter(id => id !== 0 && pickedIds.some(picked => String(picked) === String(id)));

/** What is typed after the last "@" before the cursor; `undefined` without an "@". */
export function mentionKeyword(text: string, cursor: number): string | undefined {
  const start = findCharBefore(text, '@', cursor - 1);
  return start < 0 ? undefined : text.slice(start + 1, cursor);
}

/** Replaces what was typed after the "@" by the mention, and tells where the cursor stands then. */
export function insertMention(text: string, cursor: number, employee: MentionCandidate) {
  const start = findCharBefore(text, '@', cursor - 1);
  if (start < 0) return undefined;
  const written = `${text.slice(0, start)} ${generateMentionText(employee)} `;
  return {text: written + text.slice(cursor), cursor: written.length};
}
