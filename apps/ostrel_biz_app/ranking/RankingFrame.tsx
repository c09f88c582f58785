import {type ReactNode, useRef} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import {LoadingStatus, type Theme, useTheme, View} from 'vantel';
import {EndNotice, webStyle} from 'vantel/inner';
import type {RankingRows} from './useRankingRows';

const SIDE = 12;
/** How much of the visible part may be left below when the next page is asked for. */
const NEAR = 0.1;

/** Reaching the end counts, not standing there: a page that fails isn't asked for again at each touch. */
function useReachingEnd(rowCount: number, onReached: () => void) {
  const reached = useRef<number>(undefined);
  return ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    const isNear = left < NEAR * layoutMeasurement.height;
    if (isNear && reached.current !== rowCount) onReached();
    reached.current = isNear ? rowCount : undefined;
  };
}

/** In the place of rows: an empty list would say that nobody spends anything. */
export function FailedRows({onRetry}: {onRetry: () => void}) {
  const looks = useTheme(frameLooks);
  return (
    <View style={looks.failed}>
      <EndNotice status={LoadingStatus.LoadedFailure} onRetry={onRetry} />
    </View>
  );
}

export type RankingFrameProps = {
  ranking: RankingRows;
  /** Stands above the rows, and scrolls away with them. */
  head: ReactNode;
  /** The rows are wider than the page: they scroll both ways, while all else stays in its place. */
  isWide: boolean;
  children: ReactNode;
};

/** One scroller for a ranking's head, its rows and what is said below them. */
export function RankingFrame({ranking, head, isWide, children}: RankingFrameProps) {
  const looks = useTheme(frameLooks);
  const {rows, status, hasFailed, more, retry} = ranking;
  const onScroll = useReachingEnd(rows.length, more);
  const inPlace = [looks.inPlace, {width: useWindowDimensions().width - 2 * SIDE}];
  const isFirstPage = rows.length === 0 && status !== LoadingStatus.AllLoaded;
  return (
    <ScrollView
      style={looks.scroller}
      contentContainerStyle={isWide && looks.wide}
      scrollEventThrottle={16}
      onScroll={onScroll}
    >
      <View style={inPlace}>{head}</View>
      {hasFailed ? <FailedRows onRetry={retry} /> : children}
      {!isFirstPage && (
        <View style={inPlace}>
          <EndNotice status={status} onRetry={retry} />
        </View>
      )}
    </ScrollView>
  );
}

const frameLooks = (theme: Theme) =>
  StyleSheet.create({
    scroller: webStyle({flex: 1, marginHorizontal: SIDE, overflowX: 'auto'}),
    wide: webStyle({minWidth: '100%', width: 'max-content'}),
    inPlace: webStyle({position: 'sticky', left: 0}),
    failed: {justifyContent: 'center', height: 200, backgroundColor: theme.color_bg_white},
  });
