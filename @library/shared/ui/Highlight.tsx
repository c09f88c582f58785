import type {StyleProp, TextStyle} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';

export type TextPiece = {text: string; isKeyword: boolean};

export type Matching = {
  /** Marks each place where the word stands, only the first one, or each character that also is in the word. */
  match?: 'all' | 'first' | 'characters';
  /** Ignores the difference between capitals and small letters. */
  anyCase?: boolean;
};

// Escapes the word, which the user has typed, so that it isn't read as a pattern.
const escaped = (word: string) => word.replace(/[\\^$.*+?()[\]{}|]/g, String.raw`\$&`);

/** Cuts the text into the parts that match the word and those between them. */
export function cutAt(
  text: string,
  word: string,
  {match = 'all', anyCase = false}: Matching = {},
): readonly TextPiece[] {
  if (word === '') return text === '' ? [] : [{text, isKeyword: false}];
  const sought = match === 'characters' ? `(?:${[...word].map(escaped).join('|')})+` : escaped(word);
  const pattern = new RegExp(sought, anyCase ? 'iu' : 'u');
  const pieces: TextPiece[] = [];
  let rest = text;
  while (rest !== '') {
    const found = match === 'first' && pieces.length > 0 ? null : pattern.exec(rest);
    if (!found) break;
    pieces.push({text: rest.slice(0, found.index), isKeyword: false}, {text: found[0], isKeyword: true});
    rest = rest.slice(found.index + found[0].length);
  }
  return [...pieces, {text: rest, isKeyword: false}].filter(piece => piece.text !== '');
}

type TextLook = {
  numberOfLines?: number;
  selectable?: boolean;
  style?: StyleProp<TextStyle>;
  keywordStyle?: StyleProp<TextStyle>;
};

/** A text whose matching parts are drawn in the brand's colour. */
export function MarkedText({pieces, keywordStyle, ...props}: TextLook & {pieces: readonly TextPiece[]}) {
  const brand = useTheme(brandLook);
  return (
    <Text {...props}>
      {pieces.map(({text, isKeyword}, at) => (
        <Text key={at} style={isKeyword && [brand, keywordStyle]}>
          {text}
        </Text>
      ))}
    </Text>
  );
}

export type HighlightProps = TextLook & Matching & {text: string; word?: string};

export const Highlight = ({text, word = '', match, anyCase, ...props}: HighlightProps) => (
  <MarkedText pieces={cutAt(text, word, {match, anyCase})} {...props} />
);

const brandLook = (theme: Theme) => ({color: theme.color_brand_primary});
