import {isNumeric, keepDecimals} from '@library/shared/format';
import type {TrendRow} from '../api/accounts';

export type TrendSeries = {
  readonly xAxis: readonly string[];
  /** Null for a missing value, such as the cost of a conversion when there was none. */
  readonly seriesData: readonly (number | null)[];
};

const timeOf = ({hour, date}: TrendRow) =>
  (hour ?? '') === '' ? (date ?? '').slice('2024-'.length) : `${hour}:00`;

/** The points of a trend as the chart draws them, labelled "9:00" or "05-14". */
export const formatTrendData = (rows: readonly TrendRow[] | undefined): TrendSeries => ({
  xAxis: (rows ?? []).map(timeOf),
  seriesData: (rows ?? []).map(({value}) =>
    isNumeric(value) ? keepDecimals(Number(value), 2, 'nearest') : null,
  ),
});
