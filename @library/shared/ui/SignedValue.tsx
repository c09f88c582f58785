import type {StyleProp, TextStyle} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';

export type SignedValueProps = {
  value: number | null | undefined;
  /** Gets the value without its sign, except with the mark "none". */
  format: (value: number) => string;
  /** What marks a rise or a fall beside the colour. A pair of words is used for rise and fall: `['高', '低']`. */
  mark?: 'sign' | 'minus' | 'arrow' | 'none' | readonly [string, string];
  suffix?: string;
  /** Stands in the place of a missing value; without it nothing is drawn. */
  missing?: string;
  /** The colour of 0; by default that of the text. */
  zeroColor?: string;
  colorOf?: (value: number) => string | undefined;
  style?: StyleProp<TextStyle>;
};

/** Green for a rise, red for a fall. */
export const signColor = (value: number, zeroColor?: string) => {
  if (value === 0) return zeroColor;
  return value > 0 ? colors.success_6 : colors.danger_6;
};

/** A change as a figure whose colour and mark tell a rise from a fall. */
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
