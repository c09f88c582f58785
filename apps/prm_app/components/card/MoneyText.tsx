import {signColor} from '@library/shared/ui';
import {colors, Text} from '@norrvik-tesk/vantel';
import {writeMoney} from './figures';

export type MoneyTextProps = {
  value: number | null | undefined;
  /** A difference tells by its colour whether it is a gain. */
  isDifference?: boolean;
};

export function MoneyText({value, isDifference = false}: MoneyTextProps) {
  const color = isDifference && value ? signColor(value) : undefined;
  return <Text style={[base, color !== undefined && {color}]}>{writeMoney(value)}</Text>;
}

const base = {fontSize: 12, lineHeight: 18, color: colors.grey_11};
