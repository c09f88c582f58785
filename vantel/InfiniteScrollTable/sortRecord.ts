import {orderAfter, type SortableColumn, type SortOrder} from '../Table/sorting';

/** The order of each sortable column. */
export type SortRecord = readonly {readonly key: string; readonly order: SortOrder}[];

type Column = SortableColumn<never> & {sortOrder?: SortOrder};

export const recordOf = (columns: readonly Column[]): SortRecord =>
  columns
    .filter(({sortabled}) => sortabled)
    .map(({key, defaultSortOrder, sortOrder = ''}) => ({key, order: defaultSortOrder ?? sortOrder}));

/** The orders after a press on a column's header. With `isSingle` the other columns lose theirs. */
export function pressed(
  record: SortRecord,
  {key, sortDirections}: Column,
  isSingle: boolean,
): {order: SortOrder; record: SortRecord} {
  const order = orderAfter(record.find(entry => entry.key === key)?.order ?? '', sortDirections);
  return {
    order,
    record: record.map(entry => {
      if (entry.key === key) return {key, order};
      return isSingle ? {key: entry.key, order: ''} : entry;
    }),
  };
}
