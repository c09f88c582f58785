import {Loading} from '@library/shared/ui';
import {
  type ComponentType,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import {
  Animated,
  FlatList,
  type FlatListProps,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import {Placeholder, Text, type Theme, useTheme, View} from 'vantel';
import {PullHeader, usePullRefresh, webStyle} from 'vantel/inner';
import {type PagedPhase, type PagedRowsSource, TimedRows} from './rows';

export type PagedListHandle<Row> = {
  /** Begins again with an empty list and the first page. */
  reset: () => Promise<unknown>;
  /** Loads the next page. */
  more: () => Promise<unknown>;
  replace: (change: (rows: readonly Row[]) => readonly Row[]) => void;
};

export type PagedListTexts = {
  more: string;
  loaded: (count: number) => string;
  noMore: string;
  empty: string;
};

export type PagedListProps<Row> = PagedRowsSource<Row> &
  Pick<FlatListProps<Row>, 'keyboardShouldPersistTaps' | 'keyboardDismissMode' | 'extraData'> & {
    renderItem: (row: Row, index: number) => ReactNode;
    keyOf: (row: Row, index: number) => string;
    /** Loads the first page as soon as the list is shown. */
    withInitialLoad?: boolean;
    withRefresh?: boolean;
    withLoadMore?: boolean;
    /** How close to its end the list loads the next page, in heights of its visible part. */
    scrollEndThreshold?: number;
    texts?: Partial<PagedListTexts>;
    Separator?: ComponentType;
    placeholder?: ReactNode;
    header?: ReactNode;
    renderFooter?: (phase: PagedPhase) => ReactNode;
    style?: StyleProp<ViewStyle>;
    contentStyle?: StyleProp<ViewStyle>;
    ref?: Ref<PagedListHandle<Row>>;
  };

const ownTexts: PagedListTexts = {
  more: '点击加载更多',
  loaded: count => `已加载${count}条数据`,
  noMore: '已无更多加载数据',
  empty: '暂无数据',
};

/** A list that tells after each page how many rows it brought; the kit's own list tells only at its end. */
export function PagedList<Row>({
  renderItem,
  keyOf,
  withInitialLoad = true,
  withRefresh = true,
  withLoadMore = true,
  scrollEndThreshold = 0.2,
  texts,
  Separator = Hairline,
  placeholder,
  header,
  renderFooter,
  style,
  contentStyle,
  ref,
  fetchData,
  pagination,
  keepsRows,
  onLoadSuccess,
  onLoadError,
  ...list
}: PagedListProps<Row>) {
  const looks = useTheme(listLooks);
  const source = {fetchData, pagination, keepsRows, onLoadSuccess, onLoadError};
  const [paged] = useState(() => new TimedRows<Row>(source));
  useLayoutEffect(() => paged.follow(source));
  const {rows, phase, count} = useSyncExternalStore(paged.subscribe, paged.state);
  const words = {...ownTexts, ...texts};
  const start = useEffectEvent(() => withInitialLoad && void paged.reset());
  useEffect(() => {
    start();
    return paged.stop;
  }, [paged]);
  useImperativeHandle(
    ref,
    () => ({
      reset: paged.reset,
      more: paged.more,
      replace: change => paged.replace(change(paged.state().rows)),
    }),
    [paged],
  );

  const empty = phase === 'end' && (placeholder ?? <Placeholder title={words.empty} />);
  const pull = usePullRefresh(paged.refresh, !withRefresh || phase === 'loading');
  return (
    <View ref={pull.frame} style={[looks.frame, style]}>
      <Animated.View style={[looks.list, {transform: [{translateY: pull.offset}]}]}>
        {withRefresh && <PullHeader status={pull.status} />}
        <FlatList
          {...list}
          style={looks.scroll}
          contentContainerStyle={[rows.length === 0 && looks.stretched, contentStyle]}
          data={rows}
          keyExtractor={keyOf}
          renderItem={({item, index}) => <>{renderItem(item, index)}</>}
          ItemSeparatorComponent={Separator}
          ListHeaderComponent={<>{header}</>}
          ListEmptyComponent={<View>{empty}</View>}
          ListFooterComponent={
            withLoadMore ? (
              <>
                {renderFooter?.(phase) ?? (
                  <Footer {...{phase, count, words}} onMore={() => void paged.more()} />
                )}
              </>
            ) : null
          }
          onEndReachedThreshold={scrollEndThreshold}
          onEndReached={withLoadMore ? paged.reachEnd : undefined}
        />
      </Animated.View>
    </View>
  );
}

type FooterProps = {phase: PagedPhase; count: number; words: PagedListTexts; onMore: () => void};

function Footer({phase, count, words, onMore}: FooterProps) {
  const looks = useTheme(listLooks);
  if (phase === 'end') return null;
  if (phase === 'loading') return <Loading size={18} color={looks.text.color} style={looks.line} />;
  const text = {loaded: words.loaded(count), emptied: words.noMore, more: words.more}[phase];
  return (
    <Pressable
      accessibilityRole={phase === 'more' ? 'button' : undefined}
      disabled={phase !== 'more'}
      style={looks.line}
      onPress={onMore}
    >
      <Text style={looks.text}>{text}</Text>
    </Pressable>
  );
}

const Hairline = () => <View style={useTheme(listLooks).hairline} />;

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    frame: {flex: 1, overflow: 'hidden'},
    list: {flex: 1},
    // The browser's own pull would reload the app.
    scroll: webStyle({flex: 1, overscrollBehaviorY: 'contain'}),
    stretched: {flexGrow: 1, justifyContent: 'center'},
    line: {alignItems: 'center', justifyContent: 'center', height: 44},
    text: {color: theme.color_text_placeholder, fontSize: theme.font_size_tip},
    hairline: {height: StyleSheet.hairlineWidth, marginLeft: 16, backgroundColor: theme.color_divider_line},
  });
