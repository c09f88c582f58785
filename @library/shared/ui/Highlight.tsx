import type {StyleProp, TextStyle} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';

export type TextPiece = {text: string; isKeyword: boolean};

export type Matching = {
  /** Each place that holds the word, the first one, or every character that the word has, too. */
  match?: 'all' | 'first' | 'characters';
  /** Whether capitals and small letters are the same. */
  anyCase?: boolean;
};

// The word is text from outside, never a pattern.
const escaped = (word: string) => word.replace(/[\\^$.*+?()[\]{}|]/g, String.raw`\$&`);

/** The text cut where it holds the word. */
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

/** A text in which the parts that were searched for stand out. */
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
