import type {StyleProp, TextStyle} from 'react-native';
import {Text} from 'vantel';

export type CutTextProps = {children: string; cut?: 'start' | 'middle' | 'end'; style?: StyleProp<TextStyle>};

const modes = {start: 'head', middle: 'middle', end: 'tail'} as const;

/** One line that leaves room to its neighbours, and loses its start, its middle or its end for it. */
export const CutText = ({children, cut = 'end', style}: CutTextProps) => (
  <Text
    accessibilityLabel={children}
    numberOfLines={1}
    ellipsizeMode={modes[cut]}
    style={[{flexShrink: 1}, style]}
  >
    {children}
  </Text>
);
