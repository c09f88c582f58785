import {expect, it} from 'vitest';
import {
  type DateRange,
  daysBefore,
  dayName,
  getDateRangeStr,
  isoRange,
  monthBlock,
  monthsBefore,
  periodBefore,
  timeLabel,
  toDate,
  weeksBefore,
  writeDate,
} from '.';

const range = (text: string): DateRange => {
  const [start = '', end = start] = text.split(' ~ ');
  return [toDate(start), toDate(end)];
};
const monthToDate = (days: DateRange) => periodBefore(days, {isMonthToDate: true});

it.each([
  ['a day', periodBefore, '2024-05-14', '2024-05-13'],
  ['days', daysBefore, '2024-03-05 ~ 2024-03-11', '2024-02-27 ~ 2024-03-04'],
  ['whole months', periodBefore, '2024-01-01 ~ 2024-03-31', '2023-10-01 ~ 2023-12-31'],
  ['a long month', periodBefore, '2024-03-01 ~ 2024-03-31', '2024-02-01 ~ 2024-02-29'],
  ['a short month', periodBefore, '2023-02-01 ~ 2023-02-28', '2023-01-01 ~ 2023-01-31'],
  ['part of a month', periodBefore, '2024-05-01 ~ 2024-05-14', '2024-04-17 ~ 2024-04-30'],
  ['the month so far', monthToDate, '2024-05-01 ~ 2024-05-14', '2024-04-01 ~ 2024-04-14'],
  ['a week', weeksBefore, '2024-05-10 ~ 2024-05-16', '2024-05-03 ~ 2024-05-09'],
  ['parts of weeks', weeksBefore, '2024-04-26 ~ 2024-05-14', '2024-04-05 ~ 2024-04-23'],
  ['months to a day', monthsBefore, '2024-04-01 ~ 2024-05-14', '2024-02-01 ~ 2024-03-14'],
  [
    'three months',
    (days: DateRange) => monthsBefore(days, 3),
    '2024-04-01 ~ 2024-05-31',
    '2024-01-01 ~ 2024-02-29',
  ],
  ['two months', (days: DateRange) => monthBlock(days[0], 2), '2024-06-03', '2024-05-01 ~ 2024-06-30'],
  ['the next two', (days: DateRange) => monthBlock(days[0], 2, 2), '2024-12-05', '2025-01-01 ~ 2025-02-28'],
  ['the last two', (days: DateRange) => monthBlock(days[0], 2, -2), '2024-01-20', '2023-11-01 ~ 2023-12-31'],
  ['a quarter', (days: DateRange) => monthBlock(days[0], 3), '2024-05-15', '2024-04-01 ~ 2024-06-30'],
])('finds the period for %s', (_name, find, days, result) => {
  expect([...new Set(isoRange(find(range(days))))].join(' ~ ')).toBe(result);
});

it('calls days by their names', () => {
  const today = new Date(2024, 0, 2, 9);
  const times = ['2024-01-02 00:05', '2024-01-01 23:59:59', '2023-12-31T08:00', '2023-12-30 12:30'];
  expect(times.map(time => timeLabel(time, {today}))).toEqual([
    '今天 00:05',
    '昨天 23:59',
    '前天 08:00',
    '2023-12-30 12:30',
  ]);
  expect(timeLabel('2023-12-31 08:00', {today, names: ['今天', '昨天']})).toBe('2023-12-31 08:00');
  expect(dayName('2024-01-03', today)).toBe('');
  expect(writeDate('2024-05-08 09:05', 'YYYY年M月D日 HH:mm:ss')).toBe('2024年5月8日 09:05:00');
  expect([null, '', '无'].map(value => writeDate(value as string, 'M月D日'))).toEqual(['--', '--', '--']);
});

it.each([
  [['2022-03-01', '2022-04-15'], '2022-03-01 ~ 04-15'],
  [['2022-12-01', '2023-01-31'], '2022-12-01 ~2023-01-31'],
  [[new Date(2024, 4, 15), new Date(2024, 6, 10)], '2024-05-15 ~ 07-10'],
  [['2022-03-01', 'soon'], ''],
  [['2022-03-01'], ''],
] as const)('writes %s as "%s"', (days, text) => expect(getDateRangeStr(days)).toBe(text));
