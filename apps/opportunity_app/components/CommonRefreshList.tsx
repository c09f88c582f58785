import {usePagedRows} from '@library/shared/data';
import type {DependencyList, ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors, RefreshList, Text, View} from 'vantel';
import type {Page, PageFields} from '../api';

const FIRST = 30;
const MORE = 15;

/** The first page has 30 rows, each further one 15. So the second request asks for page 3. */
export const fieldsOf = (page: number): PageFields =>
  page === 1 ? {pageNumber: 1, pageSize: FIRST} : {pageNumber: page + 1, pageSize: MORE};

export type CommonRefreshListProps<Row> = {
  fetchList: (page: PageFields) => Promise<Page<Row>>;
  /** The list starts over when one of these values changes. */
  trigger: DependencyList;
  /** A change loads the same rows again without moving the list. */
  refresh?: unknown;
  keyOf: (row: Row) => number | string;
  renderItem: (row: Row) => ReactNode;
  renderHeaderText: (total: number) => string;
};

/** A list for pickers and searches, with the number of rows above them. */
export function CommonRefreshList<Row>({
  fetchList,
  trigger,
  refresh,
  keyOf,
  renderItem,
  renderHeaderText,
}: CommonRefreshListProps<Row>) {
  const {paging, total, answer} = usePagedRows<Row>({
    trigger,
    refresh,
    async request({page}) {
      const fields = fieldsOf(page);
      const {items, total: all} = await fetchList(fields);
      return {data: items, total: all, hasMore: fields.pageNumber * fields.pageSize < all};
    },
  });
  return (
    <RefreshList<Row>
      paging={paging}
      keyExtractor={row => String(keyOf(row))}
      renderItem={row => <>{renderItem(row)}</>}
      renderItemSeparator={NoSeparator}
      renderHeader={() =>
        // The number isn't known before the first answer.
        answer && (
          <View>
            <Text style={styles.total}>{renderHeaderText(total)}</Text>
          </View>
        )
      }
      contentStyle={styles.rows}
    />
  );
}

const NoSeparator = () => null;

const styles = StyleSheet.create({
  rows: {paddingHorizontal: 12},
  total: {marginVertical: 10, fontSize: 12, lineHeight: 17, color: colors.grey_9},
});
