import {type StyleProp, StyleSheet, type TextStyle} from 'react-native';
import {Text} from 'vantel';

export type TextPiece = {text: string; isKeyword: boolean};

/** The text cut at each place where it holds the word. */
export const cutAt = (text: string, word: string): readonly TextPiece[] =>
  (word ? text.split(word) : [text])
    .flatMap((piece, at) => [
      {text: at > 0 ? word : '', isKeyword: true},
      {text: piece, isKeyword: false},
    ])
    .filter(piece => piece.text !== '');

type MarkedTextProps = {
  pieces: readonly TextPiece[];
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
};

/** A text in which the parts that were searched for stand out. */
export const MarkedText = ({pieces, ...props}: MarkedTextProps) => (
  <Text {...props}>
    {pieces.map(({text, isKeyword}, at) => (
      <Text key={at} style={isKeyword && styles.keyword}>
        {text}
      </Text>
    ))}
  </Text>
);

const styles = StyleSheet.create({keyword: {color: '#4C2FFB'}});
