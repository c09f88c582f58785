import {sorted} from 'vantel/inner';
import type {Sort} from '../../api';
import {isRatio} from '../card/figures';
import type {SortOrder} from './CostTable';

export const orderOf = ({sortType}: Sort): SortOrder =>
  sortType === 'ASCEND' ? 'ascend' : sortType === 'DESCEND' ? 'descend' : '';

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
