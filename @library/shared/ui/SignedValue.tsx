import type {StyleProp, TextStyle} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';

export type SignedValueProps = {
  value: number | null | undefined;
  /** Is given the value without its sign, unless nothing marks the sign. */
  format: (value: number) => string;
  /** What tells more from less, beside the colour. Words stand for both: `['高', '低']`. */
  mark?: 'sign' | 'minus' | 'arrow' | 'none' | readonly [string, string];
  suffix?: string;
  /** For nothing; without it nothing is drawn. */
  missing?: string;
  /** 0 is neither good nor bad, unless told otherwise. */
  zeroColor?: string;
  colorOf?: (value: number) => string | undefined;
  style?: StyleProp<TextStyle>;
};

/** More is green and less is red. */
export const signColor = (value: number, zeroColor?: string) => {
  if (value === 0) return zeroColor;
  return value > 0 ? colors.success_6 : colors.danger_6;
};

/** A figure that tells by colour and mark whether it went up or down. */
export function SignedValue({
  value,
  format,
  mark = 'sign',
  suffix = '',
  missing,
  zeroColor,
  colorOf = number => signColor(number, zeroColor),
  style,
}: SignedValueProps) {
  if (value === null || value === undefined || Number.isNaN(value)) {
    return missing === undefined ? null : <Text style={style}>{missing}</Text>;
  }
  const color = colorOf(value);
  const sign = Math.sign(value);
  const written = mark === 'none' ? format(value) : format(Math.abs(value));
  const before = () => {
    if (sign === 0 || mark === 'none' || mark === 'arrow') return '';
    if (mark === 'sign' || mark === 'minus') return sign < 0 ? '-' : mark === 'sign' ? '+' : '';
    return mark[sign > 0 ? 0 : 1];
  };
  const text = (
    <Text style={[style, color !== undefined && {color}]}>{`${before()}${written}${suffix}`}</Text>
  );
  if (mark !== 'arrow' || sign === 0) return text;
  return (
    <View style={line}>
      <Icon name={sign > 0 ? 'up-arrow' : 'down-arrow'} size={12} color={color} />
      {text}
    </View>
  );
}

const line = {flexDirection: 'row', alignItems: 'center', gap: 2} as const;
