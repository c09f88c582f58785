import {checkNumber, type Figure} from '@library/shared/format';
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';
import {splitNumUnit} from './amounts';
import {FORMAT_TYPE_ENUM, FORMAT_TYPE_MAP, type FormatTypeName, wholeNumber} from './formatTypes';

export const SignType = {Negative: 0, Positive: 1, Zero: 2} as const;
export type Sign = (typeof SignType)[keyof typeof SignType];

/** Without signs every figure counts as zero, which has no colour. */
export function checkSignType(value: Figure, showSigns = true, isNumber = checkNumber(value)): Sign {
  const number = Number(value);
  if (number === 0 || !showSigns || !isNumber) return SignType.Zero;
  return number > 0 ? SignType.Positive : SignType.Negative;
}

/** A rise is green and a fall is red. */
export const signColors = {[SignType.Positive]: colors.success_6, [SignType.Negative]: colors.danger_6};
export const getColorStyle = (sign: Sign): TextStyle | undefined =>
  sign === SignType.Zero ? undefined : {color: signColors[sign]};

const withOwnUnit: readonly string[] = [
  'percent',
  'originPercent',
  'money',
  'moneyForFixed2',
  'bigNumber',
  'quantity',
] satisfies FormatTypeName[];

export type SignedNumberTextProps = {
  type: FormatTypeName | (string & {});
  value: Figure;
  /** Writes a "+" before values above zero, and colours them all. */
  showSigns?: boolean;
  /** The unit for formats that have none. */
  unit?: string;
  /** Replaces the format. */
  formatter?: (value: Figure) => string;
  /** Draws a text that can stand within another one. */
  useTextWrapper?: boolean;
  style?: StyleProp<ViewStyle & TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  valueTextStyle?: StyleProp<TextStyle>;
  unitTextStyle?: StyleProp<TextStyle>;
};

function write({type, value, unit = '', formatter}: SignedNumberTextProps): readonly [string, string] {
  if (withOwnUnit.includes(type)) {
    return splitNumUnit(
      value,
      formatter ?? FORMAT_TYPE_MAP[FORMAT_TYPE_ENUM[type as FormatTypeName]].formatter,
    );
  }
  return [type === 'number' ? wholeNumber(value) : String(value ?? ''), unit];
}

/** A figure in its format, with its unit; "--" for a value that is no number. */
export function SignedNumberText(props: SignedNumberTextProps) {
  const {type, value, showSigns = false, useTextWrapper = false, style, textStyle} = props;
  const isNumber = checkNumber(value);
  const sign = checkSignType(value, showSigns, isNumber);
  const isWritten = isNumber || (type === 'text' && Boolean(value));
  const [figure, unit] = isWritten ? write(props) : ['--', ''];
  const color = getColorStyle(sign);
  const texts = (
    <>
      <Text style={[color, textStyle, props.valueTextStyle]}>
        {sign === SignType.Positive && '+'}
        {figure}
      </Text>
      {unit !== '' && <Text style={[color, textStyle, props.unitTextStyle]}>{unit}</Text>}
    </>
  );
  return useTextWrapper ? (
    <Text style={style}>{texts}</Text>
  ) : (
    <View style={[styles.line, style]}>{texts}</View>
  );
}

const styles = StyleSheet.create({line: {flexDirection: 'row', alignItems: 'baseline'}});
