/*
 * Checks budgets on their way to the back end and back, and the texts for ranges of days.
 */
import {expect, it, vi} from 'vitest';
import {buildBudget, DAY_DIMENSION, formatDayDate, formateCustomerBudget, MONTH_DIMENSION} from './budget';

it('turns budgets of months and days into what the back end keeps, and back', () => {
  // An empty amount leaves out `budget_amount`; a row without a date becomes `{}` despite its
  // budget.
  const months = [{date: '2024-3', budget: 1.5}, {date: '2024-12', budget: ''}, {budget: 1}];
  expect(buildBudget(months, MONTH_DIMENSION)).toEqual([
    {budget_date: '2024-03-01', budget_amount: 15000},
    {budget_date: '2024-12-01'},
    {},
  ]);
  expect(formateCustomerBudget([{budget_date: '2024-03-01', budget_amount: 15000}], MONTH_DIMENSION)).toEqual(
    [{date: '2024-03', budget: 1.5}],
  );
  // The amount may be a text: '0.57' moves four places to 5700.
  const days = buildBudget([{start: '2024-03-01', end: '2024-03-31', budget: '0.57'}], DAY_DIMENSION);
  expect(days).toEqual([
    {budget_date_day_start: '2024-03-01', budget_date_day_end: '2024-03-31', budget_amount: 5700},
  ]);
  expect(formateCustomerBudget(days, DAY_DIMENSION)).toEqual([
    {date: '2024-03-01 ~ 03-31', start: '2024-03-01', end: '2024-03-31', budget: 0.57},
  ]);
});

it('names this and the last week and month', () => {
  // Months count from 0, so today is Wednesday, 15 May: the week runs from 13 to 19 May.
  vi.useFakeTimers({now: new Date(2024, 4, 15)});
  const named = (start: string, end: string) => formatDayDate(start, end, {tips: true, seg: '/'}).date;
  expect(named('2024-05-13', '2024-05-19')).toBe('本周 2024/05/13 ~ 05/19');
  expect(named('2024-04-01', '2024-04-30')).toBe('上月 2024/04/01 ~ 04/30');
  // The years differ, so the end keeps its own.
  expect(named('2023-12-30', '2024-01-02')).toBe('2023/12/30 ~ 2024/01/02');
  expect(formatDayDate('soon', '2024-01-02')).toEqual({date: ''});
});
