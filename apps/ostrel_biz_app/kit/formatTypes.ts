/*
 * Turns figures into texts with their units, by format. A format has a name and a numeric code:
 * `SignedNumberText` goes from the name through the enum to the code, and from there through the
 * map to the formatter. The formatters for amounts and durations come from `amounts`, and the
 * others are built here on the shared number functions.
 */
import {
  checkNumber,
  type Figure,
  formatPercent,
  formatPercentForFixed2,
  formatThousands,
  keepDecimals,
  movePoint,
} from '@library/shared/format';
import {formatDuration, formatMoneyForAllFixed2, formatMoneyForOverall, formatQuantity} from './amounts';

export const formatPercentWithSign = (value: Figure, separator?: string) =>
  `${formatPercent(value, separator)}%`;
/**
 * The sign follows even an empty text, so null gives a bare "%".
 */
export const formatPercentForFixed2WithSign = (value: Figure, separator?: string) =>
  `${formatPercentForFixed2(value, separator)}%`;

/** The back end's codes for the formats of figures. */
export enum FORMAT_TYPE_ENUM {
  /**
   * The numbers skip 6, 8 and 9, so they must be written out and not left to count up.
   */
  number = 2,
  money = 3,
  percent = 4,
  text = 5,
  moneyForFixed2 = 7,
  basisPoint = 10,
  bigNumber = 11,
  quantity = 12,
  duration = 13,
  originPercent = 14,
}
export type FormatTypeName = keyof typeof FORMAT_TYPE_ENUM;

/**
 * Halves go away from zero: 2.5 gives "3" and -2.5 gives "-3".
 */
export const wholeNumber = (value: Figure) => String(keepDecimals(Number(value), 0, 'nearest'));

/**
 * Takes a fraction, where `percent` takes a value already in percent: 0.1234 becomes 12.34, then
 * "12.34%".
 */
const fractionAsPercent = (value: Figure) =>
  formatPercentForFixed2WithSign(checkNumber(value) ? movePoint(Number(value), 2) : value);

type FormatType = {type: string; formatter: (value: Figure) => string};

export const FORMAT_TYPE_MAP: Readonly<Record<FORMAT_TYPE_ENUM, FormatType>> = {
  [FORMAT_TYPE_ENUM.number]: {type: '', formatter: wholeNumber},
  [FORMAT_TYPE_ENUM.money]: {type: 'money', formatter: formatMoneyForOverall},
  [FORMAT_TYPE_ENUM.percent]: {type: 'percent', formatter: value => formatPercentForFixed2WithSign(value)},
  [FORMAT_TYPE_ENUM.text]: {type: 'text', formatter: value => String(value ?? '')},
  [FORMAT_TYPE_ENUM.moneyForFixed2]: {type: 'moneyForFixed2', formatter: formatMoneyForAllFixed2},
  [FORMAT_TYPE_ENUM.basisPoint]: {
    type: 'basisPoint',
    formatter: value => `${formatPercentForFixed2(value)}‱`,
  },
  [FORMAT_TYPE_ENUM.bigNumber]: {
    type: 'bigNumber',
    // Cuts the text at the point, so nothing is rounded up: 1234567.89 gives "1,234,567".
    formatter: value => formatThousands(value).split('.')[0] ?? '',
  },
  [FORMAT_TYPE_ENUM.quantity]: {type: 'quantity', formatter: formatQuantity},
  [FORMAT_TYPE_ENUM.duration]: {type: 'duration', formatter: formatDuration},
  [FORMAT_TYPE_ENUM.originPercent]: {type: 'originPercent', formatter: fractionAsPercent},
};
