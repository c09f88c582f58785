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
  vi.useRealTimers();
});
