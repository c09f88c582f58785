/*
 * Follows a filter bar's values from their start to a request: empty ones are dropped, then each
 * rule's processor turns its value into fields, which are merged into one object.
 */
import {expect, it} from 'vitest';
import {
  dateFilterProcessor,
  formatOrderInfo,
  getFilterInitialValue,
  otherFilterProcessor,
  replaceFormValues,
  sanityCheckReducer,
  sortValProcessor,
} from '.';

const days = {dateMap: {YESTERDAY: ['2024-05-14', '2024-05-14']}, startKey: 'beginDate', endKey: 'endDate'};
const rules = {
  date: {processor: dateFilterProcessor, option: days},
  sort: {processor: sortValProcessor, option: {sortKey: 'sortDir', fieldKey: 'sortField'}},
  order: {processor: formatOrderInfo},
  filter: {processor: otherFilterProcessor, option: {accountSource: 'source', type: 'accountType'}},
};

it('turns what is chosen into the fields of a request', () => {
  const values = {
    date: 'YESTERDAY',
    sort: 'todayXHourCpa_ascend',
    order: 'create_time__ascend',
    filter: {accountSource: 0, type: undefined, other: 1},
    companyId: undefined,
    keyword: '',
    tags: [],
    isOwn: false,
  };
  // `sanityCheckReducer` looks only at the top level, so it removes `companyId`, `keyword` and
  // `tags` but leaves `type: undefined` inside `filter`. `otherFilterProcessor` drops that one,
  // and `other` too, which has no name in its rule. The source 0 and `isOwn: false` survive
  // because they don't count as empty.
  expect(replaceFormValues(sanityCheckReducer(values), rules)).toEqual({
    beginDate: '2024-05-14',
    endDate: '2024-05-14',
    sortField: 'todayXHourCpa',
    sortDir: 'ascend',
    order_by: [{key: 'create_time', order: 2}],
    source: 0,
    isOwn: false,
  });
  // TODAY isn't in `dateMap`, so the processor returns `undefined` and the merge adds nothing.
  expect(replaceFormValues({date: 'TODAY'}, rules)).toEqual({});
});

it('begins with the first values of choices and forms', () => {
  const collections = {
    date: {title: '日期选择', initialValue: 'TODAY', options: []},
    filter: {
      type: 'filter' as const,
      title: '筛选',
      options: [
        {key: 'a', label: 'A', initialValue: 0},
        {key: 'b', label: 'B'},
      ],
    },
  };
  // A start value of 0 is kept; only `b`, which has none, is missing.
  expect(getFilterInitialValue(collections)).toEqual({date: 'TODAY', filter: {a: 0}});
});
