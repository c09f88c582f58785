import {
  type ComponentType,
  type ReactElement,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';
import {
  Animated,
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {Text} from '../basics/Text';
import {distinctKeys} from '../core/distinctKeys';
import {isNearEnd} from '../core/isNearEnd';
import {type FetchPage, LoadingStatus, type Pagination, type Paging} from '../core/paging';
import {useHandle} from '../core/useHandle';
import {useAfterCommit, usePaged, usePaging} from '../core/usePaging';
import type {Theme} from '../theme/tokens';
import {type EmptyLooks, makeNotices} from './notices';
import {makePullHeader, type RefreshStatus, usePullRefresh} from './pullHeader';
import type {Kit} from '../core/kit';

export type RefreshListHandle = {
  /** Empties the list and loads the first page, for another keyword or filter. */
  onManualRefresh: () => void;
  /** Does the same as pulling the list down: the rows stay until the new ones are there. */
  handleRefresh: () => void;
};

type PlatformListProps<Row> = Pick<
  FlatListProps<Row>,
  | 'scrollEventThrottle'
  | 'scrollEnabled'
  | 'indicatorStyle'
  | 'onScroll'
  | 'onViewableItemsChanged'
  | 'viewabilityConfig'
  | 'keyboardDismissMode'
  | 'keyboardShouldPersistTaps'
  | 'stickyHeaderIndices'
>;

export type RefreshListProps<Row> = PlatformListProps<Row> & {
  className?: string;
  onFetch?: FetchPage<Row>;
  /** Replaces `onFetch` if the page loads the rows itself. */
  paging?: Paging<Row>;
  isInitialFetch?: boolean;
  pagination?: Pagination;
  /** Without it a row shows its `value`. */
  renderItem?: (row: Row, index: number, rows: readonly Row[]) => ReactElement | null;
  keyExtractor?: (row: Row, index: number) => string;
  renderItemSeparator?: ComponentType;
  /** The same as `renderItemSeparator`. */
  Separator?: ComponentType;
  renderHeader?: () => ReactNode;
  /** Replaces the notice below the rows if it returns something. */
  renderFooter?: (status: LoadingStatus) => ReactNode;
  renderPlaceholder?: (status: LoadingStatus) => ReactNode;
  /** Replaces the header that appears when the list is pulled down. */
  renderRefreshControl?: (status: RefreshStatus) => ReactNode;
  /** Rows that the page keeps. The list shows them instead of its own. */
  data?: readonly Row[];
  /** The loading state, if the page keeps it. */
  loading?: LoadingStatus;
  canPullDownRefresh?: boolean;
  /** The distance from the end at which the next page is loaded, as a multiple of the list's height. */
  scrollEndThreshold?: number;
  extraData?: unknown;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  ref?: Ref<RefreshListHandle>;
};

const keyOf = (row: unknown, index: number): string => {
  const key = (row as {key?: unknown} | null | undefined)?.key;
  return key ? String(key) : String(index);
};

/** The names of the states of an empty list in class names. */
const placeholders: Record<LoadingStatus, string> = {
  [LoadingStatus.Loading]: 'loading',
  [LoadingStatus.LoadedFailure]: 'load-fail',
  [LoadingStatus.Loaded]: 'no-data',
  [LoadingStatus.AllLoaded]: 'no-data',
};

const showValue = (row: unknown) => <Text>{(row as {value?: string} | null | undefined)?.value}</Text>;

/** The differences between the versions of the kit. */
type ListRules = {
  separator?: 'color_bg_base' | 'color_bg_white';
  /** Without rows, scrolling loads the first page. */
  startsAtEnd?: boolean;
  emptyLooks?: EmptyLooks;
};

/** A list whose rows are loaded page by page while the user scrolls, and anew when he pulls it down. */
export function makeRefreshList(
  kit: Kit<'Placeholder'>,
  {separator = 'color_bg_base', startsAtEnd = false, emptyLooks}: ListRules = {},
) {
  const {useTheme, classOf} = kit;
  const {EmptyNotice, EndNotice} = makeNotices(kit, emptyLooks);
  const PullHeader = makePullHeader(kit);
  const separatorLooks = (theme: Theme) => ({height: 10, backgroundColor: theme[separator]});
  const KitSeparator = () => <View style={[classOf('refresh-list-separator'), useTheme(separatorLooks)]} />;

  return function RefreshList<Row>({
    onFetch,
    paging: given,
    isInitialFetch = true,
    pagination,
    renderItem = showValue,
    keyExtractor = keyOf,
    Separator,
    renderItemSeparator = Separator,
    renderHeader,
    renderFooter,
    renderPlaceholder,
    renderRefreshControl,
    data,
    loading,
    canPullDownRefresh = true,
    scrollEndThreshold = 0.1,
    scrollEventThrottle = 16,
    indicatorStyle = 'black',
    onScroll,
    style,
    containerStyle,
    contentStyle,
    ref,
    className,
    ...platformProps
  }: RefreshListProps<Row>) {
    const own = usePaging<Row>({onFetch, pagination}, {isInitialFetch: isInitialFetch && !given});
    const paging = given ?? own;
    const {rows: ownRows, status: ownStatus, failure} = usePaged(paging);
    const rows = data ?? ownRows;
    const status = loading ?? ownStatus;
    const isEmpty = rows.length === 0;

    const pull = usePullRefresh(
      useCallback(() => paging.refresh(), [paging]),
      !canPullDownRefresh || status === LoadingStatus.Loading,
    );
    const afterCommit = useAfterCommit();
    useHandle(ref, {
      onManualRefresh: () => afterCommit(() => void paging.startOver()),
      handleRefresh: () => afterCommit(() => void pull.run()),
    });

    // The platform's list also reports its end while it is empty.
    const loadMore = () => {
      if (status === LoadingStatus.Loaded && !isEmpty) void paging.loadMore();
    };
    const reachEnd = () => {
      if (status === LoadingStatus.Loaded && (startsAtEnd || !isEmpty)) void paging.loadMore();
    };
    const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      onScroll?.(event);
      if (isNearEnd(event, scrollEndThreshold)) reachEnd();
    };
    const list = useRef<FlatList>(null);
    const lastDrawn = useRef(-1);
    /** If the rows don't fill the list, the user can't scroll to their end, so the next page is loaded without that. */
    const fill = useEffectEvent((count: number, now: LoadingStatus) => {
      const scroller = list.current?.getScrollableNode() as HTMLElement | undefined;
      if (now !== LoadingStatus.Loaded || !scroller?.clientHeight || lastDrawn.current < count - 1) return;
      if (scroller.scrollHeight <= scroller.clientHeight) loadMore();
    });
    useEffect(() => fill(rows.length, status), [rows.length, status]);

    // After an empty page, each new touch that scrolls loads one more page.
    const touchedAt = useRef<number>(undefined);
    const scrollOn = (y = 0) => {
      if (touchedAt.current === undefined || y >= touchedAt.current) return;
      touchedAt.current = undefined;
      paging.scrollOn();
      if (isEmpty) reachEnd();
    };

    return (
      <View
        ref={pull.frame}
        style={[classOf('refresh-list', className), looks.frame, style]}
        onTouchStart={({nativeEvent}) => (touchedAt.current = nativeEvent.touches[0]?.pageY)}
        onTouchMove={({nativeEvent}) => scrollOn(nativeEvent.touches[0]?.pageY)}
      >
        <Animated.View style={[looks.track, {transform: [{translateY: pull.offset}]}]}>
          {canPullDownRefresh && (
            <PullHeader status={pull.status}>{renderRefreshControl?.(pull.status)}</PullHeader>
          )}
          <FlatList
            {...platformProps}
            ref={list}
            data={rows}
            keyExtractor={distinctKeys(rows, keyExtractor)}
            renderItem={({item, index}) => {
              lastDrawn.current = Math.max(lastDrawn.current, index);
              return renderItem(item, index, rows);
            }}
            ItemSeparatorComponent={renderItemSeparator ?? KitSeparator}
            ListHeaderComponent={<>{renderHeader?.()}</>}
            ListEmptyComponent={
              <View
                style={[
                  classOf('refresh-list-placeholder'),
                  classOf(`refresh-list-placeholder-${placeholders[status]}`),
                  looks.empty,
                ]}
              >
                {renderPlaceholder?.(status) || (
                  <EmptyNotice status={status} failure={failure} onRetry={() => paging.retry()} />
                )}
              </View>
            }
            ListFooterComponent={
              isEmpty ? null : (
                <>{renderFooter?.(status) || <EndNotice status={status} onRetry={() => paging.retry()} />}</>
              )
            }
            onEndReached={loadMore}
            onEndReachedThreshold={scrollEndThreshold}
            onScroll={follow}
            scrollEventThrottle={scrollEventThrottle}
            indicatorStyle={indicatorStyle}
            scrollIndicatorInsets={{right: 1}}
            style={[classOf('refresh-list-flat-list'), looks.list, containerStyle]}
            contentContainerStyle={[isEmpty && looks.stretched, contentStyle]}
          />
        </Animated.View>
      </View>
    );
  };
}

const looks = StyleSheet.create({
  frame: {flex: 1, overflow: 'hidden'},
  track: {flex: 1},
  // `contain` keeps the browser from reloading the app when the list is pulled down.
  list: webStyle({flex: 1, overscrollBehaviorY: 'contain'}),
  stretched: {flexGrow: 1},
  empty: {flex: 1, justifyContent: 'center'},
});
