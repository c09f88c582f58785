import {isNumeric, writeDecimal, writePercent} from '@library/shared/format';
import type {Value} from './api/lists';
import {settings} from './settings';

const MISSING = '--';

const written = (value: Value, write: (number: number) => string) =>
  isNumeric(value) ? write(Number(value)) : MISSING;

/** Money as "72,000.00"; counts take no decimals. */
export const numberSlice = (value: Value, decimals = 2) =>
  written(value, number => writeDecimal(number, {decimals, round: 'nearest'}));

export const writeCount = (value: Value) => numberSlice(value, 0);

/** "2.50%". */
export const formatRatioRenderer = (value: Value) =>
  written(value, number =>
    writePercent(number, {isFraction: !settings.agencyRatesInPercent, round: 'nearest'}),
  );

/** A budget or a bid, with no more decimals than it has: "100,000", "0.25". */
export const numberAmount = (value: Value) =>
  written(value, number => writeDecimal(number, {tail: 'trimmed', round: 'nearest'}));

/** One figure of a row: where it stands, what it is called, how it is written. */
export type Metric<Row> = {key: keyof Row & string; label: string; format?: (value: Value) => string};

export const writeMetric = <Row extends object>({key, format = numberSlice}: Metric<Row>, row?: Row) =>
  format(row?.[key] as Value);
