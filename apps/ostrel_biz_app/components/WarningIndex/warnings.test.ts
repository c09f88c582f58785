import {expect, it, vi} from 'vitest';
import {endOfPeriod, IgnorePeriod} from './ignorePeriods';
import {valueText} from './WarningRow';

const {day, week, month} = IgnorePeriod;

it.each([
  ['2024-05-15', day, '2024-05-15'],
  ['2024-05-15', week, '2024-05-19'],
  ['2024-05-19', week, '2024-05-19'],
  ['2024-05-20', week, '2024-05-26'],
  ['2024-02-10', month, '2024-02-29'],
])('silences on %s for period %i until %s', (today, period, last) => {
  vi.setSystemTime(`${today}T23:30:00+08:00`);
  expect(endOfPeriod(period)).toBe(Date.parse(`${last}T23:59:59.999+08:00`));
});

it.each([
  [0.256, 3, '26%'],
  [0.285, 3, '29%'],
  [9_999_999_999, 3, '999+%'],
  [0, 3, ''],
  ['', 1, ''],
  [null, 1, ''],
  ['3天', 1, '3天'],
])('writes the value %s of type %i', (warningIndexValue, warningIndexValueType, text) => {
  expect(valueText({warningCode: '', businessCode: '', warningIndexValue, warningIndexValueType})).toBe(text);
});
