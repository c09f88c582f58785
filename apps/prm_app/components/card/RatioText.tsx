import {signColor} from '@library/shared/ui';
import type {StyleProp, TextStyle} from 'react-native';
import {colors, fonts, Text} from '@norrvik-tesk/vantel';
import {formatRatio, isRatio} from './figures';

export type RatioTextProps = {value: number | null | undefined; style?: StyleProp<TextStyle>};

/** A change in percent, coloured as a rise or a fall. */
export const RatioText = ({value, style}: RatioTextProps) => (
  <Text style={[base, isRatio(value) && {color: signColor(value, colors.grey_11)}, style]}>
    {formatRatio(value)}
  </Text>
);

const base = {...fonts.h7, color: colors.grey_11};
