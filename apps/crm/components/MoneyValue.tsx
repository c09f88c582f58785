import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {getFormatMoney} from './figures';

export type MoneyValueProps = {
  /** The amount in yuan. */
  value: unknown;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** An amount with its unit in small type. */
export function MoneyValue({value, style, textStyle}: MoneyValueProps) {
  const {money, moneyUnit} = getFormatMoney(value);
  return (
    <View style={[styles.amount, style]}>
      <Text style={[styles.money, textStyle]}>{money}</Text>
      {moneyUnit !== '' && <Text style={[styles.unit, textStyle, styles.unitSize]}>{moneyUnit}</Text>}
    </View>
  );
}

const unitSize = fonts.h8;
const styles = StyleSheet.create({
  amount: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    gap: 2,
    minWidth: 84,
  },
  money: {fontSize: 18, lineHeight: 24, color: colors.grey_11},
  unit: {color: colors.grey_11},
  unitSize,
});
