export type SortOrder = 'ascend' | 'descend' | '';

/** Compares two rows; `true` compares numbers. Without it the rows keep their order. */
export type Sorter<Row> = ((one: Row, other: Row) => number) | boolean | undefined;

export type SortState<Row> = {sortKey: string; sortOrder: SortOrder; sorter: Sorter<Row>};

export type SortableColumn<Row> = {
  key: string;
  sortabled?: boolean;
  sortDirections?: readonly SortOrder[];
  defaultSortOrder?: SortOrder;
  sorter?: Sorter<Row>;
};

const DIRECTIONS: readonly SortOrder[] = ['ascend', 'descend', ''];

export function firstSort<Row>(columns: readonly SortableColumn<Row>[]): SortState<Row> {
  const sortable = columns.filter(({sortabled}) => sortabled);
  const column = sortable.find(({defaultSortOrder}) => defaultSortOrder) ?? sortable[0];
  return {
    sortKey: column?.key ?? '',
    sortOrder: column?.defaultSortOrder ?? '',
    sorter: column?.sorter ?? true,
  };
}

/**
 * A column's order after a press on its header. If the rows weren't sorted by it, that is the first of `directions`.
 */
export const orderAfter = (now: SortOrder | undefined, directions = DIRECTIONS): SortOrder =>
  directions[(now === undefined ? 0 : directions.indexOf(now) + 1) % directions.length] ?? '';

/** The sort after a press on a column's header. */
export function nextSort<Row>(now: SortState<Row>, column: SortableColumn<Row>): SortState<Row> {
  const {key, sortDirections, sorter} = column;
  const order = key === now.sortKey ? now.sortOrder : undefined;
  return {sortKey: key, sortOrder: orderAfter(order, sortDirections), sorter};
}

const numberOf = (row: unknown, key: string): number => {
  const value = (row as Record<string, unknown>)[key];
  const isGiven = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  return isGiven ? Number(value) : Number.NaN;
};

/** Sorts the rows. A function decides about both orders itself; in an order by number, rows without one come last. */
export function sorted<Row>(
  rows: readonly Row[],
  {sortKey, sortOrder, sorter}: SortState<Row>,
): readonly Row[] {
  if (!sortKey || !sortOrder || !sorter) return rows;
  if (typeof sorter === 'function') return rows.toSorted(sorter);
  const withNumber = rows.filter(row => !Number.isNaN(numberOf(row, sortKey)));
  const without = rows.filter(row => Number.isNaN(numberOf(row, sortKey)));
  const way = sortOrder === 'descend' ? -1 : 1;
  return [
    ...withNumber.toSorted((one, other) => way * (numberOf(one, sortKey) - numberOf(other, sortKey))),
    ...without,
  ];
}
