import {isRecord} from '@library/core/isRecord';
import {writeDate} from '@library/shared/dates';
import {type DateDimension, periods} from './options';

export const CUSTOM_TIME_RANGE = 'CUSTOM_TIME_RANGE';
export type RangeDimension = DateDimension | typeof CUSTOM_TIME_RANGE;

/** The days, "2024-05-15", belong to a range of the user's own only. */
export type DateRangeValue = {dateDimension: RangeDimension; startDate?: string; endDate?: string};

export const getDefaultDateRangeValue = (): DateRangeValue => ({dateDimension: 'LAST_7_DAYS'});

const isDay = (text: unknown) => typeof text === 'string' && /^\d{4}-\d\d-\d\d$/.test(text);

/** As fields of a request. What an older version stored, and can't be asked for, is the default. */
export function formatDateRangeParams({dateDimension, startDate, endDate}: DateRangeValue): DateRangeValue {
  if (periods.some(({value}) => value === dateDimension)) return {dateDimension};
  const hasDays = dateDimension === CUSTOM_TIME_RANGE && isDay(startDate) && isDay(endDate);
  return hasDays ? ({dateDimension, startDate, endDate} as DateRangeValue) : getDefaultDateRangeValue();
}

/** From a link or an older version it may be anything. */
export const readDateRange = (value: unknown): DateRangeValue =>
  isRecord(value) ? formatDateRangeParams(value as DateRangeValue) : getDefaultDateRangeValue();

/** 7日 for 近7天; nothing for days of the user's own. */
export const briefLabel = ({dateDimension}: DateRangeValue): string =>
  periods.find(({value}) => value === dateDimension)?.briefLabel ?? '';

export function dateRangeLabel(value: DateRangeValue): string {
  const {dateDimension, startDate = '', endDate = ''} = formatDateRangeParams(value);
  const preset = periods.find(option => option.value === dateDimension);
  return preset?.label ?? [startDate, endDate].map(day => writeDate(day, 'MM/DD')).join(' ~ ');
}
