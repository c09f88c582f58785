import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {NameSearch} from '../widgets/NameSearch';
import {CostTable, type CostTableProps} from './CostTable';
import type {SortedSearchState} from './useSortedSearch';

export type SearchedTableProps<Row> = Omit<CostTableProps<Row>, 'sorting'> & {
  /** Without it the rows stay in their order. */
  sortedSearch?: SortedSearchState;
  /** In the field for names. Without it there is none. */
  placeholder?: string | undefined;
  /** It fills its place and scrolls there. */
  isWhole?: boolean;
};

/** A table whose rows are found and sorted by its owner. */
export const SearchedTable = <Row extends object>({
  sortedSearch,
  placeholder,
  isWhole = false,
  ...table
}: SearchedTableProps<Row>) => (
  <View style={isWhole && styles.whole}>
    {placeholder !== undefined && (
      <NameSearch
        placeholder={placeholder}
        value={sortedSearch?.fields.searchName ?? ''}
        onChange={sortedSearch?.search}
      />
    )}
    <CostTable {...table} sorting={sortedSearch?.sorting} />
  </View>
);

const styles = StyleSheet.create({whole: {flex: 1}});
