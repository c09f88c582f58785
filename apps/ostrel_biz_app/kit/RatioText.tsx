import type {StyleProp, TextStyle} from 'react-native';
import {Text} from 'vantel';
import {SignedNumberText} from './SignedNumberText';

/** In percent: a larger change means that there was almost nothing before. */
const HIGHEST = 999;

export const NOTHING_BEFORE = '上周期无数据';

/** A change in percent. */
export const RatioText = ({value, style}: {value: number; style?: StyleProp<TextStyle>}) =>
  Math.abs(value) > HIGHEST ? (
    <Text style={style}>{NOTHING_BEFORE}</Text>
  ) : (
    <SignedNumberText type="percent" value={value} showSigns textStyle={style} />
  );
