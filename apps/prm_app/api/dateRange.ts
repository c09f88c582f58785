import {isRecord} from '@library/core/isRecord';
import {writeDate} from '@library/shared/dates';
import {type DateDimension, periods} from './options';

export const CUSTOM_TIME_RANGE = 'CUSTOM_TIME_RANGE';
export type RangeDimension = DateDimension | typeof CUSTOM_TIME_RANGE;

/** Only a range of the user's own has days: "2024-05-15". */
export type DateRangeValue = {dateDimension: RangeDimension; startDate?: string; endDate?: string};

export const getDefaultDateRangeValue = (): DateRangeValue => ({dateDimension: 'LAST_7_DAYS'});

const isDay = (text: unknown) => typeof text === 'string' && /^\d{4}-\d\d-\d\d$/.test(text);

/** The range as fields of a request. A stored one that can't be asked for any more becomes the default. */
export function formatDateRangeParams({dateDimension, startDate, endDate}: DateRangeValue): DateRangeValue {
  if (periods.some(({value}) => value === dateDimension)) return {dateDimension};
  const hasDays = dateDimension === CUSTOM_TIME_RANGE && isDay(startDate) && isDay(endDate);
  return hasDays ? ({dateDimension, startDate, endDate} as DateRangeValue) : getDefaultDateRangeValue();
}

/** A link or an older version may give any value. */
export const readDateRange = (value: unknown): DateRangeValue =>
  isRecord(value) ? formatDateRangeParams(value as DateRangeValue) : getDefaultDateRangeValue();

/** 7日 for 近7天; empty for a range of the user's own. */
export const briefLabel = ({dateDimension}: DateRangeValue): string =>
  periods.find(({value}) => value === dateDimension)?.briefLabel ?? '';

export function dateRangeLabel(value: DateRangeValue): string {
  const {dateDimension, startDate = '', endDate = ''} = formatDateRangeParams(value);
  const preset = periods.find(option => option.value === dateDimension);
  return preset?.label ?? [startDate, endDate].map(day => writeDate(day, 'MM/DD')).join(' ~ ');
}
