import type {TableColumn} from 'vantel';
import {CostTable} from './CostTable';
import {orderOf, type Sort, type SortedRequest} from './useSortedRequest';

export type SortedTableProps<Row> = {
  request: SortedRequest<unknown>;
  rows: readonly Row[] | null | undefined;
  columns: readonly TableColumn<Row>[];
  /** What is asked for once the rows shall have no order any more. */
  unsorted?: ((key: string) => Sort) | undefined;
};

const inNoOrder = (): Sort => ({});

/** Rows that the back end sorts. */
export function SortedTable<Row>({request, rows, columns, unsorted = inNoOrder}: SortedTableProps<Row>) {
  const {loading, hasFailed, reload, table, sort, setSort} = request;
  return (
    <CostTable
      ref={table}
      loading={loading}
      hasFailed={hasFailed}
      reload={reload}
      rows={rows}
      columns={columns.map(column =>
        column.key === sort.sortBy ? {...column, defaultSortOrder: orderOf(sort)} : column,
      )}
      onChange={(_kind, {sort: chosen}) => {
        if (!chosen) return;
        const {key, order} = chosen;
        setSort(order ? {sortBy: key, sortType: order === 'ascend' ? 'ASCEND' : 'DESCEND'} : unsorted(key));
      }}
    />
  );
}
