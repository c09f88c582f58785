import {formatThousands, isFromNothing, writePercent} from '@library/shared/format';
import {SignedValue} from '@library/shared/ui';
import type {ReactNode} from 'react';
import type {StyleProp, TextStyle} from 'react-native';
import {formatMoney} from '../../text/money';
import {isValidValue} from '../../text/values';
import {DEFAULT_TEXT, INDEX_FORMAT_TYPE} from '../constants';

// How the figures of projects are written. Percentages come in percent: 3.1 is 3.1%.

/** A value that is missing or no number is written as missing. */
const writeNumber = <Written,>(value: unknown, write: (number: number) => Written) => {
  const number = isValidValue(value) ? Number(value) : Number.NaN;
  return Number.isNaN(number) ? DEFAULT_TEXT : write(number);
};

export const renderRatioWithSymbol = (value: unknown, style?: StyleProp<TextStyle>): ReactNode =>
  writeNumber(value, number => (
    <SignedValue
      value={number}
      mark={isFromNothing(number) ? 'minus' : 'sign'}
      format={size => writePercent(size, {round: 'nearest', commas: false})}
      style={style}
    />
  ));

export const renderMoneySimple = (value: unknown): string => writeNumber(value, formatMoney);

export const renderCount = (value: unknown): string =>
  writeNumber(value, number => formatThousands(Number.isInteger(number) ? number : number.toFixed(2)));

/** Rounded down, so that 99.999% doesn't become 100%. */
export const renderPercent = (value: unknown, decimals = 2): string =>
  writeNumber(value, number => writePercent(number, {decimals, round: 'floor', commas: false}));

export const renderPlain = (value: unknown): ReactNode =>
  isValidValue(value) ? (value as ReactNode) : DEFAULT_TEXT;

const answers = new Map<unknown, string>([
  [1, '是'],
  ['1', '是'],
  [0, '否'],
  ['0', '否'],
]);
export const renderBoolean = (value: unknown): string => answers.get(value) ?? DEFAULT_TEXT;

type Strategy = Readonly<Record<number, (value: unknown) => ReactNode>>;

export const DEFAULT_INDEX_DATA_RENDER_STRATEGY: Strategy = {
  [INDEX_FORMAT_TYPE.RATIO]: value => renderRatioWithSymbol(value),
  [INDEX_FORMAT_TYPE.MONEY]: renderMoneySimple,
  [INDEX_FORMAT_TYPE.PERCENT]: value => renderPercent(value),
  [INDEX_FORMAT_TYPE.COUNT]: renderCount,
  [INDEX_FORMAT_TYPE.PLAIN]: renderPlain,
  [INDEX_FORMAT_TYPE.BOOLEAN]: renderBoolean,
};

/** A value of an unknown format stays as it is. */
export function renderIndexData(
  value: unknown,
  formatType: number | undefined,
  strategy: Strategy = DEFAULT_INDEX_DATA_RENDER_STRATEGY,
): ReactNode {
  const render = strategy[formatType ?? 0];
  return render ? render(value) : (value as ReactNode);
}
