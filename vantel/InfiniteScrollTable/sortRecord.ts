import type {SortableColumn, SortOrder} from '../Table/sorting';

/** The order of each sortable column. */
export type SortRecord = readonly {readonly key: string; readonly order: SortOrder}[];

type Column = SortableColumn<never> & {sortOrder?: SortOrder};

const DIRECTIONS: readonly SortOrder[] = ['ascend', 'descend', ''];

export const recordOf = (columns: readonly Column[]): SortRecord =>
  columns
    .filter(({sortabled}) => sortabled)
    .map(({key, defaultSortOrder, sortOrder = ''}) => ({key, order: defaultSortOrder ?? sortOrder}));

/** The record after a press on a column's header, which may take the order of all others away. */
export function pressed(
  record: SortRecord,
  {key, sortDirections: directions = DIRECTIONS}: Column,
  isSingle: boolean,
): {order: SortOrder; record: SortRecord} {
  const now = record.find(entry => entry.key === key)?.order ?? '';
  const order = directions[(directions.indexOf(now) + 1) % directions.length] ?? '';
  return {
    order,
    record: record.map(entry => {
      if (entry.key === key) return {key, order};
      return isSingle ? {key: entry.key, order: ''} : entry;
    }),
  };
}
