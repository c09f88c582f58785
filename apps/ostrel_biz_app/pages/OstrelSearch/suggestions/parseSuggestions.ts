import type {TextPiece} from '@library/shared/ui';

export type SuggestOption = {keyword: string; suggestOptionText: string; data: readonly TextPiece[]};

const MARKED = /<em>(.*?)<\/em>/gis;
const MARKS = /<\/?em>/gi;

/** The back end marks in each text what was typed. Of what it shouldn't send nothing is shown. */
export function parseSuggestions(keyword: string, answer: unknown): readonly SuggestOption[] {
  if (keyword === '' || !Array.isArray(answer)) return [];
  if (!answer.every(text => typeof text === 'string')) return [];
  return answer.map(text => ({
    keyword,
    suggestOptionText: text.replace(MARKS, ''),
    // The marked parts stand at the odd places.
    data: text
      .split(MARKED)
      .map((piece, at) => ({text: piece.replace(MARKS, ''), isKeyword: at % 2 === 1}))
      .filter(piece => piece.text !== ''),
  }));
}
