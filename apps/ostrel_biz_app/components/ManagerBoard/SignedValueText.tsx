import {signColor, SignedValue} from '@library/shared/ui';
import {type StyleProp, StyleSheet, type TextStyle} from 'react-native';
import {colors} from 'vantel';

type Rule = (value: number) => boolean;
type SignRules = {isNegative: Rule; isPositive: Rule; isFlat: Rule};

export const signColorStyles = StyleSheet.create({
  negative: {color: signColor(-1)},
  positive: {color: signColor(1)},
  flat: {color: colors.grey_8},
});

const bySign: SignRules = {
  isNegative: value => value < 0,
  isPositive: value => value > 0,
  isFlat: value => value === 0,
};

export type SignedValueTextProps = {
  value: number;
  formatter?: (value: number) => string;
  showSign?: boolean;
  /** Says which values count as a fall, if that isn't all below zero. */
  rules?: SignRules;
  style?: StyleProp<TextStyle>;
};

/** A change, coloured as a rise or a fall. */
export const SignedValueText = ({
  value,
  formatter = String,
  showSign = false,
  rules = bySign,
  style,
}: SignedValueTextProps) => (
  <SignedValue
    value={value}
    format={formatter}
    mark={showSign ? 'sign' : 'none'}
    colorOf={() => undefined}
    style={[
      style,
      rules.isNegative(value) && signColorStyles.negative,
      rules.isPositive(value) && signColorStyles.positive,
      rules.isFlat(value) && signColorStyles.flat,
    ]}
  />
);
