import {getFilterInitialValue} from '@library/shared/filters';
import {expect, it, vi} from 'vitest';
import {getFilterCollections, queryOf} from './filters';

it('asks for the newest first, and for the days that a period has by now', () => {
  vi.useFakeTimers({now: new Date(2024, 2, 10, 9)});
  const start = getFilterInitialValue(getFilterCollections([], []));
  expect(queryOf(start)).toEqual({order_by: [{key: 'create_time', order: 1}]});
  const filter = {
    customer_status: [1, 2],
    customer_types: [],
    create_time: 'NEARLY_1_WEEK',
    is_bind_account: 'false',
  };
  expect(queryOf({sort: 'create_time__ascend', filter})).toEqual({
    order_by: [{key: 'create_time', order: 2}],
    customer_status: [1, 2],
    is_bind_account: 'false',
    create_time_begin: '2024-03-04 00:00:00',
    create_time_end: '2024-03-10 23:59:59',
  });
  const {filter: panel} = getFilterCollections([], []) as any;
  const periods: readonly {label: string; value: string}[] = panel.options.at(-1).props.options;
  const beginOf = (create_time: string) => queryOf({filter: {create_time}}).create_time_begin;
  expect(periods.map(({label, value}) => `${label} ${beginOf(value)}`)).toEqual([
    '近一周 2024-03-04 00:00:00',
    '近一个月 2024-02-09 00:00:00',
    '近一年 2023-03-12 00:00:00',
  ]);
  vi.useRealTimers();
});

it('has no filter that the query lacks: the back end would ignore it', () => {
  const names = getFilterCollections([], []).filter.options.map(({key}) => key);
  // @ts-expect-error A misspelt filter must not compile.
  expect(names.includes('has_contrakt')).toBe(false);
});
