import {usePagedRows} from '@library/shared/data';
import {Loading} from '@library/shared/ui';
import {type Ref, useEffect, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {LoadingStatus, RefreshList, type RefreshListProps, Text, type Theme, useTheme, View} from 'vantel';
import {type FetchPageRequest, useAfterCommit, useHandle} from 'vantel/inner';

/** In milliseconds. An empty result that comes at once would look as if nothing had been searched. */
const EMPTY_AFTER = 1000;
const TOLD_FOR = {rows: 1800, nothing: 800};

/** Stands ready: no page changes the rows itself yet. */
export type PagedListHandle<Row> = {
  /** Loads the first page after `before`, which may change what is asked for. */
  reset: (before?: () => void) => void;
  /** Removes a row, or keeps what `transform` makes of all rows. */
  deleteItem: (index: number, transform?: (rows: Row[]) => Row[]) => void;
  forceUpdateList: (rows?: readonly Row[]) => void;
};

export type PagedListProps<Row> = Pick<RefreshListProps<Row>, 'renderItem' | 'keyExtractor'> & {
  fetchPage: (request: FetchPageRequest) => Promise<{data: readonly Row[]}>;
  limit?: number;
  ref?: Ref<PagedListHandle<Row>>;
};

const idOf = (row: {readonly id?: unknown}, index: number) => String(row.id ?? index);

/** Rows that the page has put in the place of the loaded ones. */
type Changed<Row> = {of: readonly Row[]; rows: readonly Row[]};

/** After each page the list tells for a moment how many rows that has brought. */
export function PagedList<Row extends object>({
  fetchPage,
  limit: pageSize = 30,
  keyExtractor = idOf,
  ref,
  ...list
}: PagedListProps<Row>) {
  const looks = useTheme(listLooks);
  const {answer, rows, hasMore, more, startOver, paging} = usePagedRows<Row>({
    async request({page, limit}) {
      const {data} = await fetchPage({page, limit});
      if (data.length === 0) await new Promise(resolve => setTimeout(resolve, EMPTY_AFTER));
      return {items: data};
    },
    endsWith: 'shortPage',
    trigger: [],
    limit: pageSize,
  });
  const [changed, change] = useState<Changed<Row>>();
  // Further pages follow on changed rows. Rows that were loaded again replace them.
  const withChange = (now?: Changed<Row>) =>
    now && now.of[0] === rows[0] ? [...now.rows, ...rows.slice(now.of.length)] : rows;
  const afterCommit = useAfterCommit();
  useHandle(ref, {
    reset(before) {
      before?.();
      change(undefined);
      afterCommit(startOver);
    },
    deleteItem: (index, transform = all => all.toSpliced(index, 1)) =>
      change(now => ({of: rows, rows: transform([...withChange(now)])})),
    forceUpdateList: next => next && change({of: rows, rows: next}),
  });
  const count = answer?.data?.length ?? 0;
  const [told, setTold] = useState<typeof answer>();
  const isTelling = rows.length > 0 && answer !== told && (hasMore || count === 0);
  useEffect(() => {
    if (!isTelling) return undefined;
    const timer = setTimeout(() => setTold(answer), count > 0 ? TOLD_FOR.rows : TOLD_FOR.nothing);
    return () => clearTimeout(timer);
  }, [isTelling, answer, count]);

  const loading = <Loading size={18} color={looks.text.color} style={looks.loading} />;
  const drawEnd = (status: LoadingStatus) => {
    if (status === LoadingStatus.Loading) return loading;
    const isOver = status === LoadingStatus.AllLoaded;
    const counted = count > 0 ? `已加载${count}条数据` : '已无更多加载数据';
    return (
      <Pressable accessibilityRole={isOver ? undefined : 'button'} disabled={isOver} onPress={more}>
        <Text style={looks.text}>{isTelling ? counted : isOver ? '' : '点击加载更多'}</Text>
      </Pressable>
    );
  };
  return (
    <RefreshList
      {...list}
      keyExtractor={keyExtractor}
      data={withChange(changed)}
      paging={paging}
      // Meanwhile the end of the rows loads nothing.
      loading={isTelling ? LoadingStatus.AllLoaded : undefined}
      renderItemSeparator={Hairline}
      renderPlaceholder={status => status === LoadingStatus.Loading && loading}
      renderFooter={drawEnd}
    />
  );
}

const Hairline = () => <View style={useTheme(listLooks).hairline} />;

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    loading: {height: 44},
    text: {
      textAlign: 'center',
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: 44,
    },
    hairline: {height: StyleSheet.hairlineWidth, marginLeft: 16, backgroundColor: theme.color_divider_line},
  });
