import {useLayoutEffect, useRef} from 'react';
import {StyleSheet} from 'react-native';
import {Search, type TableColumn, type TableHandle, View} from 'vantel';
import {CostTable, type CostTableProps} from './CostTable';
import type {SortedSearchState} from './useSortedSearch';

export type SearchedTableProps<Row> = Omit<CostTableProps<Row>, 'onChange' | 'ref'> & {
  /** Without it the rows stay in their order. */
  sortedSearch?: SortedSearchState;
  /** In the field for names. Without it there is none. */
  placeholder?: string | undefined;
  /** It fills its place and scrolls there. */
  isWhole?: boolean;
};

/** A table whose rows are found and sorted by its owner. */
export function SearchedTable<Row extends object>({
  sortedSearch,
  placeholder,
  columns,
  isWhole = false,
  ...table
}: SearchedTableProps<Row>) {
  const handle = useRef<TableHandle<Row>>(null);
  const {sortBy: sortKey = '', searchName = ''} = sortedSearch?.fields ?? {};
  const sortOrder = sortedSearch?.order ?? '';
  // Another table of the same rows may have sorted them.
  useLayoutEffect(
    () => handle.current?.updateTableState({sortKey, sortOrder, sorter: false}),
    [sortKey, sortOrder],
  );
  return (
    <View style={isWhole && styles.whole}>
      {placeholder !== undefined && (
        <Search
          showSearchIcon
          placeholder={placeholder}
          value={searchName}
          onChange={sortedSearch?.search}
          containerStyle={styles.search}
        />
      )}
      <CostTable
        {...table}
        ref={handle}
        columns={columns.map((column): TableColumn<Row> => ({
          ...column,
          sorter: false,
          ...(column.key === sortKey && {defaultSortOrder: sortOrder}),
        }))}
        onChange={(_kind, {sort}) => sort && sortedSearch?.sort(sort.key, sort.order)}
      />
    </View>
  );
}

const styles = StyleSheet.create({whole: {flex: 1}, search: {marginBottom: 8}});
