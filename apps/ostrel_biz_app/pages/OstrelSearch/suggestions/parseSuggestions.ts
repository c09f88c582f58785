import type {TextPiece} from '@library/shared/ui';

export type SuggestOption = {keyword: string; suggestOptionText: string; data: readonly TextPiece[]};

const MARKED = /<em>(.*?)<\/em>/gis;
const MARKS = /<\/?em>/gi;

/** The suggestions with the parts that the back end has marked as typed. Malformed ones are left out. */
export function parseSuggestions(keyword: string, answer: unknown): readonly SuggestOption[] {
  if (keyword === '' || !Array.isArray(answer)) return [];
  if (!answer.every(text => typeof text === 'string')) return [];
  return answer.map(text => ({
    keyword,
    suggestOptionText: text.replace(MARKS, ''),
    // After the split, marked parts have odd indexes.
    data: text
      .split(MARKED)
      .map((piece, at) => ({text: piece.replace(MARKS, ''), isKeyword: at % 2 === 1}))
      .filter(piece => piece.text !== ''),
  }));
}
