/*
 * Checks what a stored range becomes in a request and how it is labelled. The last two rows fall
 * back to seven days: a custom range without days, and a period that isn't offered.
 */
import {expect, it} from 'vitest';
import {briefLabel, dateRangeLabel, type DateRangeValue, formatDateRangeParams} from './dateRange';

it.each<[stored: object, asked: DateRangeValue, label: string, brief: string]>([
  [{dateDimension: 'THIS_MONTH'}, {dateDimension: 'THIS_MONTH'}, '本月', '本月'],
  [
    {dateDimension: 'LAST_30_DAYS', startDate: '2024-03-01', endDate: '2024-03-15'},
    {dateDimension: 'LAST_30_DAYS'},
    '近30天',
    '30日',
  ],
  [
    {dateDimension: 'CUSTOM_TIME_RANGE', startDate: '2024-03-01', endDate: '2024-03-15'},
    {dateDimension: 'CUSTOM_TIME_RANGE', startDate: '2024-03-01', endDate: '2024-03-15'},
    '03/01 ~ 03/15',
    '',
  ],
  [{dateDimension: 'CUSTOM_TIME_RANGE'}, {dateDimension: 'LAST_7_DAYS'}, '近7天', '7日'],
  [{dateDimension: 'YESTERYEAR'}, {dateDimension: 'LAST_7_DAYS'}, '近7天', '7日'],
])('asks for the period %o as it is shown', (stored, asked, label, brief) => {
  expect(formatDateRangeParams(stored as DateRangeValue)).toEqual(asked);
  expect(dateRangeLabel(stored as DateRangeValue)).toBe(label);
  // Takes `asked`, since `briefLabel` has no fallback of its own: for the stored "YESTERYEAR" it
  // would return an empty text.
  expect(briefLabel(asked)).toBe(brief);
});
