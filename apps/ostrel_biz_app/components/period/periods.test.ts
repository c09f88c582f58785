import {beforeEach, expect, it, vi} from 'vitest';
import {BizWeek} from '../../store/bizWeek';
import {
  calLastPeriodDateByMonth,
  calLastPeriodDateByWeek,
  callLastPeriodDateByDay,
  convertMonth2Date,
  convertWeek2Date,
  getInitialDateByAnalysisDimension,
} from './periods';

const on = (day: string) => vi.setSystemTime(`${day}T15:35:00+08:00`);
beforeEach(() => void on('2024-05-15'));

const friday = new BizWeek({startOfWeek: 15});

it.each([
  ['2024-05-15', 'day', false, '2024-05-14 2024-05-14', '2024-05-13 2024-05-13'],
  ['2024-05-15', 'week', false, '2024-05-10 2024-05-14', '2024-05-03 2024-05-07'],
  ['2024-05-15', 'month', false, '2024-05-01 2024-05-14', '2024-04-01 2024-04-14'],
  ['2024-05-15', 'month', true, '2024-05-01 2024-05-13', '2024-04-01 2024-04-13'],
  ['2024-05-01', 'month', false, '2024-04-01 2024-04-30', '2024-03-01 2024-03-31'],
  ['2024-05-02', 'month', true, '2024-04-01 2024-04-30', '2024-03-01 2024-03-31'],
] as const)('on %s begins by %s (late: %s) with %s', (today, dimension, delayOutput, current, last) => {
  on(today);
  const period = getInitialDateByAnalysisDimension({
    analysisDimension: dimension,
    delayOutput,
    bizWeekIns: friday,
  });
  expect([period.current.join(' '), period.last.join(' ')]).toEqual([current, last]);
});

it('has no week of its own without a business line: it begins today', () => {
  const {current} = getInitialDateByAnalysisDimension({analysisDimension: 'week'});
  expect(current).toEqual(['2024-05-15', '2024-05-15']);
});

it.each([
  ['a month', () => callLastPeriodDateByDay('2024-03-01', '2024-03-31'), '2024-02-01 2024-02-29'],
  ['this month', () => callLastPeriodDateByDay('2024-05-01', '2024-05-14', 3), '2024-04-01 2024-04-14'],
  ['14 days', () => callLastPeriodDateByDay('2024-05-01', '2024-05-14'), '2024-04-17 2024-04-30'],
  ['3 days', () => calLastPeriodDateByWeek(['2024-05-10', '2024-05-12']), '2024-05-03 2024-05-05'],
  ['a week', () => calLastPeriodDateByWeek(['2024-05-03', '2024-05-09']), '2024-04-26 2024-05-02'],
  ['8 days', () => calLastPeriodDateByWeek(['2024-05-03', '2024-05-10']), '2024-04-19 2024-04-26'],
  ['two months', () => calLastPeriodDateByMonth(['2024-03-01', '2024-04-30']), '2024-01-01 2024-02-29'],
  ['a quarter', () => calLastPeriodDateByMonth(['2024-04-01', '2024-05-14'], 3), '2024-01-01 2024-02-14'],
  ['nothing', () => calLastPeriodDateByMonth(['2024-04-01', undefined]), '- -'],
])('compares %s with the period before it', (_name, compare, before) => {
  expect(compare().join(' ')).toBe(before);
});

it('takes months and weeks in whatever order they are tapped, up to yesterday', () => {
  const [march, may] = [new Date(2024, 2, 9), new Date(2024, 4, 1)];
  expect(convertMonth2Date(may, march)).toEqual(['2024-03-01', '2024-05-14']);
  expect(convertMonth2Date(march)).toEqual(['2024-03-01', '2024-03-31']);
  const [earlier, later] = [['2024-04-26', '2024-05-02'] as const, ['2024-05-10', '2024-05-16'] as const];
  expect(convertWeek2Date(earlier, later)).toEqual(['2024-04-26', '2024-05-14']);
  expect(convertWeek2Date(later, earlier)).toEqual(['2024-04-26', '2024-05-14']);
});
