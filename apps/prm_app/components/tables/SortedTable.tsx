import type {TableColumn} from '@norrvik-tesk/vantel';
import {CostTable} from './CostTable';
import {orderOf, type Sort, type SortedRequest, sortOf} from './useSortedRequest';

export type SortedTableProps<Row> = {
  request: SortedRequest<unknown>;
  rows: readonly Row[] | null | undefined;
  columns: readonly TableColumn<Row>[];
  /** What is asked for once the rows shall have no order any more. */
  unsorted?: ((key: string) => Sort) | undefined;
};

/** Rows that the back end sorts. */
export function SortedTable<Row>({request, unsorted, ...table}: SortedTableProps<Row>) {
  const {loading, hasFailed, reload, sort, setSort} = request;
  return (
    <CostTable
      {...table}
      loading={loading}
      hasFailed={hasFailed}
      reload={reload}
      sorting={{
        by: sort.sortBy,
        order: orderOf(sort),
        onSort: (key, order) => setSort(order === '' && unsorted ? unsorted(key) : sortOf(key, order)),
      }}
    />
  );
}
