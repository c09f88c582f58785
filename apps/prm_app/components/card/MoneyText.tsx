import {signColor} from '@library/shared/ui';
import {colors, Text} from 'vantel';
import {formatMoney} from './figures';

export type MoneyTextProps = {
  value: number | null | undefined;
  /** A difference tells by its colour whether it is a gain. */
  isDifference?: boolean;
};

export function MoneyText({value, isDifference = false}: MoneyTextProps) {
  const money = formatMoney(value);
  const color = isDifference && value ? signColor(value) : undefined;
  return <Text style={[base, color !== undefined && {color}]}>{money.value + money.unit}</Text>;
}

const base = {fontSize: 12, lineHeight: 18, color: colors.grey_11};
