import {useRef, useState} from 'react';
import {sameContent, sorted} from 'vantel/inner';
import type {Endpoint, SortedSearch} from '../../api';
import {isRatio} from '../card/figures';
import {useCardRequest} from '../card/useCardRequest';
import type {SortOrder} from './CostTable';

export type Sort = Pick<SortedSearch, 'sortBy' | 'sortType'>;

export const orderOf = ({sortType}: Sort): SortOrder =>
  sortType === 'ASCEND' ? 'ascend' : sortType === 'DESCEND' ? 'descend' : '';

/** Empty for rows without an order. */
export const sortOf = (key: string, order: SortOrder): Sort =>
  order === '' ? {} : {sortBy: key, sortType: order === 'ascend' ? 'ASCEND' : 'DESCEND'};

/** Sorts rows here if the answer has all of them. Those without a value are last in both directions. */
export function sortRows<Row extends object>(rows: readonly Row[], sort: Sort): readonly Row[] {
  const {sortBy: sortKey = ''} = sort;
  const sortOrder = orderOf(sort);
  if (!sortOrder) return rows;
  const hasFigure = (row: Row) => isRatio(row[sortKey as keyof Row]);
  return [
    ...sorted(rows.filter(hasFigure), {sortKey, sortOrder, sorter: true}),
    ...rows.filter(row => !hasFigure(row)),
  ];
}

/**
 * Loads rows in an order that the parent keeps. If another order can't be loaded, the former one comes back with its
 * rows. While `fields` are `undefined`, nothing is loaded.
 */
export function useOrderedRequest<Fields extends object, Data>(
  api: Endpoint<Fields & Sort, Data>,
  fields: Fields | undefined,
  sort: Sort,
  setSort: (sort: Sort) => void,
) {
  const answered = useRef<{fields: Fields | undefined; sort: Sort}>(undefined);
  const ask: typeof api = async (question, options) => {
    try {
      const answer = await api(question, options);
      answered.current = {fields, sort};
      return answer;
    } catch (error) {
      const former = answered.current;
      if (former && !options?.signal?.aborted && sameContent(former.fields, fields)) setSort(former.sort);
      throw error;
    }
  };
  return useCardRequest(ask, fields && {...fields, ...sort});
}

/** Loads rows that the back end sorts. The order stays when other fields are asked for. */
export function useSortedRequest<Fields extends object, Data>(
  api: Endpoint<Fields & Sort, Data>,
  fields: Fields,
) {
  const [sort, setSort] = useState<Sort>({});
  return {...useOrderedRequest(api, fields, sort, setSort), sort, setSort};
}
export type SortedRequest<Data> = ReturnType<typeof useSortedRequest<object, Data>>;
