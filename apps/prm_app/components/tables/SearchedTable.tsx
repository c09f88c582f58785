import {StyleSheet} from 'react-native';
import {Search, type TableColumn, View} from 'vantel';
import {CostTable, type CostTableProps} from './CostTable';
import type {SortedSearchState} from './useSortedSearch';

export type SearchedTableProps<Row> = CostTableProps<Row> & {
  sortedSearch: SortedSearchState;
  isWhole?: boolean;
};

/** A table whose rows the back end finds and sorts. */
export function SearchedTable<Row extends object>({
  sortedSearch,
  columns,
  isWhole = false,
  ...table
}: SearchedTableProps<Row>) {
  const {fields, search, sort, orderOf} = sortedSearch;
  const marked = columns.map((column): TableColumn<Row> => {
    const order = orderOf(column.key);
    return order ? {...column, defaultSortOrder: order} : column;
  });
  return (
    <View style={isWhole && styles.whole}>
      <Search
        showSearchIcon
        placeholder="请输入名称"
        value={fields.searchName ?? ''}
        onChange={search}
        containerStyle={styles.search}
      />
      <CostTable
        // Another table of the same rows may have sorted them.
        key={`${fields.sortBy} ${fields.sortType}`}
        {...table}
        columns={marked}
        onChange={(_kind, {sort: chosen}) => chosen && sort(chosen.key, chosen.order)}
      />
    </View>
  );
}

const styles = StyleSheet.create({whole: {flex: 1}, search: {marginBottom: 8}});
