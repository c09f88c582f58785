import {ExpandableText} from '@library/shared/ui';
import type {StyleProp, TextStyle} from 'react-native';
import {colors} from 'vantel';

export type ExpandTextProps = {
  text?: string;
  lines?: number;
  lineHeight?: number;
  fontSize?: number;
  textStyle?: StyleProp<TextStyle>;
  /** Keeps the line breaks, which otherwise become blanks, so that the figures beside them stay apart. */
  isLineBreak?: boolean;
};

/** A long text that begins with a few lines and can be opened. */
export const ExpandText = ({text = '', isLineBreak = false, ...looks}: ExpandTextProps) => (
  <ExpandableText {...looks} selectable place="over" moreText="...展开" toggleStyle={{color: colors.grey_8}}>
    {isLineBreak ? text : text.replace(/[\r\n]+/g, ' ')}
  </ExpandableText>
);
