import {isoRange} from '@library/shared/dates';
import {afterEach, expect, it, vi} from 'vitest';
import {getFilterCollections as accountFilters} from '../pages/AccountList/accountList';
import {getFilterCollections as customerFilters} from '../pages/CustomerList/customerList';
import {getFilterCollections as planFilters} from '../pages/PlanList/planList';
import {getTimeValue} from './periods';
import {requestFields} from './request';

afterEach(() => void vi.useRealTimers());

it.each([
  [[2024, 0, 1], {THIS_MONTH: ['2024-01-01', '2023-12-31'], LAST_MONTH: ['2023-12-01', '2023-12-31']}],
  [
    [2024, 4, 15],
    {
      YESTERDAY: ['2024-05-14', '2024-05-14'],
      LAST_3_DAYS: ['2024-05-12', '2024-05-14'],
      LAST_7_DAYS: ['2024-05-08', '2024-05-14'],
      LAST_MONTH: ['2024-04-01', '2024-04-30'],
    },
  ],
])('counts periods from %j', ([year = 0, month = 0, day], expected) => {
  vi.useFakeTimers({now: new Date(year, month, day, 9)});
  const days = Object.entries(getTimeValue()).map(([name, range]) => [name, isoRange(range)]);
  expect(Object.fromEntries(days)).toMatchObject(expected);
});

it('asks for the days of the moment, and for today only where plans are', () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 23, 59)});
  const values = {
    date: 'YESTERDAY',
    sort: 'salesCost_descend',
    filter: {focus: 'ACTIVE', accountSource: 0, unset: undefined},
    companyId: undefined,
    advId: '7',
  };
  const filterNames = {focus: 'optimizerAccountType'};
  const expected = {
    beginDate: '2024-05-14',
    endDate: '2024-05-14',
    sortField: 'salesCost',
    sortDir: 'descend',
    optimizerAccountType: 'ACTIVE',
    accountSource: 0,
    advId: '7',
  };
  expect(requestFields(values, {filterNames})).toEqual(expected);
  vi.setSystemTime(new Date(2024, 4, 16, 0, 1));
  expect(requestFields(values, {filterNames})).toMatchObject({beginDate: '2024-05-15'});
  expect(requestFields({date: 'TODAY'})).toEqual({});
  expect(requestFields({date: 'TODAY'}, {datesToday: true})).toEqual({
    beginDate: '2024-05-16',
    endDate: '2024-05-16',
  });
});

it.each([
  [
    'accounts of today',
    accountFilters(true),
    {
      todayCost_descend: '消耗最高',
      salesConvertCnt_descend: '转化数最多',
      todayXHourCpa_ascend: '转化成本最低',
    },
  ],
  [
    'accounts of past days',
    accountFilters(false),
    {
      salesCost_descend: '消耗最高',
      salesConvertCnt_descend: '转化数最多',
      salesConvertCost_ascend: '转化成本最低',
    },
  ],
  ['customers of today', customerFilters(true), {advertiserCompanyTodayCost_descend: '消耗最高'}],
  [
    'customers of past days',
    customerFilters(false),
    {
      advertiserCompanyCost_descend: '消耗最高',
      advertiserCompanyConvertCnt_descend: '转化数最多',
      advertiserCompanyAvgConvertCnt_ascend: '转化成本最低',
    },
  ],
])('sorts %s by the figure that the name says', (_what, {sort}, labels) =>
  expect(sort).toHaveProperty(
    'options',
    Object.entries(labels).map(([value, label]) => ({value, label})),
  ),
);

it('has no filter that the query of its list lacks: the back end would ignore it', () => {
  const [accounts, customers, plans] = [accountFilters(true), customerFilters(true), planFilters()];
  // @ts-expect-error A misspelt filter must not compile.
  expect(accounts.filter.options.some(({key}) => key === 'acountSource')).toBe(false);
  // @ts-expect-error Nor must one of another list.
  expect(customers.filter.options.some(({key}) => key === 'accountSource')).toBe(false);
  // @ts-expect-error
  expect(plans.filter.options.some(({key}) => key === 'accountSource')).toBe(false);
});
