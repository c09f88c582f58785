import {expect, it, vi} from 'vitest';
import {writeDate} from '@library/shared/dates';
import {dailyShare} from './BudgetAmountDrawer';
import type {BudgetType} from './model';
import {changeCycle, get2MonthNum, isMuch, newCycle, splitDate, sumsOf, withPart} from './split';

const at = (text: string) => new Date(`${text.includes(' ') ? text : `${text} 00:00`}`.replace(' ', 'T'));
const MONTH: BudgetType = '2';
const DAY: BudgetType = '3';
const WEEK: BudgetType = '4';
const written = (range: string, type: BudgetType) =>
  splitDate(range.split(' ~ ').map(at), type).map(period =>
    period.map(date => writeDate(date, 'MM-DD HH:mm')).join(' ~ '),
  );

it.each<[string, BudgetType, string[]]>([
  [
    '2024-01-15 10:00 ~ 2024-03-10',
    MONTH,
    ['01-15 10:00 ~ 01-31 23:59', '02-01 00:00 ~ 02-29 23:59', '03-01 00:00 ~ 03-10 23:59'],
  ],
  ['2024-12-30 ~ 2025-01-03', WEEK, ['12-30 00:00 ~ 01-03 23:59']],
  ['2024-05-15 ~ 2024-05-21', WEEK, ['05-15 00:00 ~ 05-19 23:59', '05-20 00:00 ~ 05-21 23:59']],
  ['2024-05-15 ~ 2024-05-15', DAY, ['05-15 00:00 ~ 05-15 23:59']],
  ['2024-05-16 ~ 2024-05-15', DAY, []],
])('splits %s by %s', (range, type, periods) => expect(written(range, type)).toEqual(periods));

it('counts 53 weeks in a year that begins and ends with a Monday', () => {
  expect(splitDate([at('2024-01-01'), at('2024-12-30')], WEEK)).toHaveLength(53);
});

it('takes amounts away only where the periods become others', () => {
  const range = [at('2024-05-20'), at('2024-05-22 23:59')] as const;
  const byDay = changeCycle({...newCycle(), budgetType: DAY}, {timeRange: range});
  expect(byDay.budgetList).toHaveLength(3);
  const filled = {...byDay, budgetList: byDay.budgetList.map(row => ({...row, estimatedAmount: 1}))};
  const amounts = (change: Parameters<typeof changeCycle>[1]) =>
    changeCycle(filled, change).budgetList.map(row => row.estimatedAmount);
  expect(amounts({timeRange: [at('2024-05-20'), at('2024-05-22 12:00')]})).toEqual([1, 1, 1]);
  expect(amounts({timeRange: [at('2024-05-20'), at('2024-05-23')]})).toEqual([0, 0, 0, 0]);
  expect(amounts({budgetType: DAY})).toEqual([1, 1, 1]);
  expect(amounts({budgetAdType: '2'})).toEqual([1, 1, 1]);
  expect(amounts({budgetType: MONTH})).toEqual([0]);
});

it('adds parts exactly, and shares what it can in whole yuan', () => {
  const [row] = newCycle().budgetList;
  if (!row) throw new Error('no row');
  const both = withPart(withPart(row, {gmvAmount: 0.1}), {trafficAmount: 0.2});
  expect([both.estimatedAmount, sumsOf([both, both]).sum]).toEqual([0.3, 0.6]);
  expect([dailyShare(1, 3), isMuch(10_000), isMuch(9999.9999)]).toEqual([0.3333, true, false]);
});

it.each([
  ['2024-05-17', 0, '2024-05-01 ~ 2024-06-30'],
  ['2024-12-05', 2, '2025-01-01 ~ 2025-02-28'],
  ['2024-01-20', -2, '2023-11-01 ~ 2023-12-31'],
])('on %s knows the two months %i months away', (today, offset, block) => {
  vi.useFakeTimers({now: at(today)});
  expect(
    get2MonthNum(offset)
      .map(date => writeDate(date))
      .join(' ~ '),
  ).toBe(block);
  vi.useRealTimers();
});
