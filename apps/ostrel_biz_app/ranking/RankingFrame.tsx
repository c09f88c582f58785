import {type ReactNode, useEffect, useRef} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import {LoadingStatus, type Theme, useTheme, View} from 'vantel';
import {cutEdge, EndNotice, fadeCutEdge, webStyle} from 'vantel/inner';
import type {RankingRows} from './useRankingRows';

/** The next page is loaded when this part of the visible height is left below. */
const NEAR = 0.1;

/**
 * Calls `onReached` when the user comes to the end, not while he stays there: a page that fails isn't loaded again at
 * each touch. Rows that don't fill the screen have their end in sight from the start.
 */
function useReachingEnd(rowCount: number, onReached: () => void) {
  const reached = useRef<number>(undefined);
  const room = useRef({offset: 0, visible: 0, content: 0});
  const look = (change: Partial<typeof room.current>) => {
    const {offset, visible, content} = Object.assign(room.current, change);
    if (visible === 0 || content === 0) return;
    const isNear = content - offset - visible < NEAR * visible;
    if (isNear && reached.current !== rowCount) onReached();
    reached.current = isNear ? rowCount : undefined;
  };
  return {
    onLayout: ({nativeEvent}: LayoutChangeEvent) => look({visible: nativeEvent.layout.height}),
    onContentSizeChange: (_width: number, content: number) => look({content}),
    onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
      const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
      look({offset: contentOffset.y, content: contentSize.height, visible: layoutMeasurement.height});
    },
  };
}

/** Replaces the rows after a failure: an empty list would mean that there is no consumption. */
function FailedRows({onRetry}: {onRetry: () => void}) {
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
  head?: ReactNode;
  /** The rows are wider than the page: they scroll both ways, and all else stays in its place. */
  isWide: boolean;
  /** The space at both sides. */
  side?: number;
  children: ReactNode;
};

/** Scrolls a ranking's head, its rows and the text below them together. */
export function RankingFrame({ranking, head, isWide, side = 12, children}: RankingFrameProps) {
  const looks = useTheme(frameLooks);
  const {rows, status, hasFailed, more, retry, scroller} = ranking;
  useEffect(() => fadeCutEdge(scroller.current?.getScrollableNode()), [scroller]);
  const end = useReachingEnd(rows.length, more);
  const inPlace = [looks.inPlace, {width: useWindowDimensions().width - 2 * side}];
  const isFirstPage = rows.length === 0 && status !== LoadingStatus.AllLoaded;
  return (
    <ScrollView
      ref={scroller}
      style={[looks.scroller, cutEdge, {marginHorizontal: side}]}
      contentContainerStyle={isWide && looks.wide}
      scrollEventThrottle={16}
      {...end}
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
    scroller: webStyle({flex: 1, overflowX: 'auto'}),
    wide: webStyle({minWidth: '100%', width: 'max-content'}),
    // Clipped, as the touch area of a button beyond the edge would count as columns to scroll to.
    inPlace: webStyle({position: 'sticky', left: 0, overflowX: 'clip'}),
    failed: {justifyContent: 'center', height: 200, backgroundColor: theme.color_bg_white},
  });
