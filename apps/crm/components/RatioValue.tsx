import {Image, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';
import ratioDown from '../assets/ratioDown.svg';
import ratioUp from '../assets/ratioUp.svg';
import {formatToPercent} from './figures';
import {MoneyValue} from './MoneyValue';

export type RatioValueProps = {
  /** The change from the day before, in percent. */
  value: unknown;
  /** The difference in yuan, if it is shown, too. */
  moneyValue?: unknown;
  style?: StyleProp<ViewStyle>;
};

/** A ratio of 0 has the colour of a growing one, a missing ratio is grey. */
function lookOf(value: unknown): {icon?: string; color: string} {
  const ratio = value === null || value === undefined || value === '' ? Number.NaN : Number(value);
  if (ratio > 0) return {icon: ratioUp, color: colors.success_6};
  if (ratio < 0) return {icon: ratioDown, color: colors.danger_6};
  return {color: ratio === 0 ? colors.success_6 : colors.grey_11};
}

/** The change of a figure, in the colour of its direction. */
export function RatioValue({style, value, ...rest}: RatioValueProps) {
  const {icon, color} = lookOf(value);
  return (
    <View style={[styles.row, style]}>
      {icon && <Image source={{uri: icon}} style={styles.icon} />}
      <Text style={[styles.ratio, {color}]}>{formatToPercent(value)}</Text>
      {'moneyValue' in rest && (
        <MoneyValue value={rest.moneyValue} style={styles.money} textStyle={{color}} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  icon: {width: 14, height: 14, marginRight: 2},
  ratio: {fontSize: 18, lineHeight: 24},
  money: {marginLeft: 8},
});
