import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {NameSearch} from '../widgets/NameSearch';
import {CostTable, type CostTableProps} from './CostTable';
import type {SortedSearchState} from './useTableRequest';

export type SearchedTableProps<Row> = Omit<CostTableProps<Row>, 'sorting'> & {
  /** The search text and the order; without it rows can't be sorted. */
  sortedSearch?: SortedSearchState;
  /** The hint in the search field; without it there is no field. */
  placeholder?: string | undefined;
  /** Whether the table fills its parent and scrolls there. */
  isWhole?: boolean;
};

/** A table whose parent searches and sorts the rows. */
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
        value={sortedSearch?.searchName ?? ''}
        onChange={sortedSearch?.search}
      />
    )}
    <CostTable {...table} sorting={sortedSearch?.sorting} />
  </View>
);

const styles = StyleSheet.create({whole: {flex: 1}});
