import {signColor} from '@library/shared/ui';
import {colors, fonts, Text} from '@norrvik-tesk/vantel';
import {writeMoney} from './figures';

export type MoneyTextProps = {
  value: number | null | undefined;
  /** Colours gains and losses. */
  isColored?: boolean;
};

export function MoneyText({value, isColored = false}: MoneyTextProps) {
  const color = isColored && value ? signColor(value) : undefined;
  return <Text style={[base, color !== undefined && {color}]}>{writeMoney(value)}</Text>;
}

const base = {...fonts.h7, color: colors.grey_11};
