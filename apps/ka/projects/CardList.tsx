import {type PageAnswer, usePagedRows} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import type {ReactElement, ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {LoadingStatus, Placeholder, RefreshList, View} from 'vantel';

type Page<Filter> = {pageNumber: number; pageSize: number; filter: Filter};

type CardListProps<Row, Filter> = {
  request: (page: Page<Filter>) => Promise<PageAnswer<Row> | null | undefined>;
  filter: Filter;
  /** Another value loads the same filter again. */
  refresh?: unknown;
  keyOf: (row: Row) => string;
  renderCard: (row: Row) => ReactElement;
  emptyText?: string;
  /** Stands above the first card. */
  renderRefreshHeader?: (() => ReactNode) | undefined;
  containerStyle?: StyleProp<ViewStyle>;
};

const Gap = () => <View style={styles.gap} />;

/** Cards of the rows that a filter finds, page by page. */
export function CardList<Row, Filter>({
  request,
  filter,
  refresh,
  keyOf,
  renderCard,
  emptyText = '暂无数据',
  renderRefreshHeader,
  containerStyle,
}: CardListProps<Row, Filter>) {
  const {paging} = usePagedRows<Row>({
    trigger: [filter],
    refresh,
    request: ({page, limit}) => request({pageNumber: page, pageSize: limit, filter}),
    onError: tellFailure,
  });
  return (
    <RefreshList
      paging={paging}
      keyExtractor={keyOf}
      renderItem={renderCard}
      renderItemSeparator={Gap}
      renderHeader={renderRefreshHeader}
      renderPlaceholder={status => status === LoadingStatus.AllLoaded && <Placeholder title={emptyText} />}
      containerStyle={containerStyle}
      contentStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({gap: {height: 10}, content: {paddingHorizontal: 12, paddingBottom: 12}});
