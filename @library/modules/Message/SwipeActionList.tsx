import {useOneOpenRow} from '@library/shared/ui';
import {memo, type ReactElement, type ReactNode, useEffect, useRef} from 'react';
import {Animated, FlatList, StyleSheet} from 'react-native';
import {SwipeRow, type SwipeRowHandle, type Theme, useTheme, View} from 'vantel';
import {isNearEnd, PullHeader, usePullRefresh, webStyle} from 'vantel/inner';

export const ROW_HEIGHT = 74;
const ACTION_WIDTH = 68;
const END = 0.3;

export type RowAction = {text: string; icon: ReactNode; color: string; onPress: () => void};

type RowParts<Row> = {
  /** A row is drawn anew only when its record changes. Everything else has to be read when it is needed. */
  renderRow: (row: Row) => ReactElement;
  /** The actions that appear when a row is swiped to the left. Pressing one closes the row. */
  actionsOf: (row: Row) => readonly RowAction[];
  onRowPress: (row: Row) => void;
  /** How far a row opens, if that is more than the width of its actions. */
  openWidth?: number;
};

export type SwipeActionListProps<Row> = RowParts<Row> & {
  rows: readonly Row[];
  keyOf: (row: Row, index: number) => string;
  isRefreshing: boolean;
  onRefresh: () => void;
  onEndReached?: () => void;
  footer?: ReactElement | null;
};

/** A list of conversations that can be pulled down to refresh. Its rows can be swiped to show actions. */
export function SwipeActionList<Row>({
  rows,
  keyOf,
  isRefreshing,
  onRefresh,
  onEndReached,
  footer,
  ...parts
}: SwipeActionListProps<Row>) {
  const looks = useTheme(listLooks);
  const closeOther = useOneOpenRow();
  const pull = useRefreshedPull(isRefreshing, onRefresh);
  return (
    <View ref={pull.frame} style={looks.frame}>
      <Animated.View style={[looks.track, {transform: [{translateY: pull.offset}]}]}>
        <PullHeader status={pull.status} />
        <FlatList
          data={rows}
          keyExtractor={keyOf}
          renderItem={({item}) => <ListRow row={item} onOpen={closeOther} {...parts} />}
          getItemLayout={(_, index) => ({length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index})}
          initialNumToRender={20}
          windowSize={7}
          maxToRenderPerBatch={4}
          ItemSeparatorComponent={Separator}
          ListFooterComponent={footer}
          onEndReached={onEndReached}
          onEndReachedThreshold={END}
          onScroll={event => isNearEnd(event, END) && onEndReached?.()}
          style={looks.list}
        />
      </Animated.View>
    </View>
  );
}

/** Connects the pull with `isRefreshing`, which the page may also set without a pull. */
function useRefreshedPull(isRefreshing: boolean, onRefresh: () => void) {
  const finish = useRef<() => void>(undefined);
  const pull = usePullRefresh(() => {
    if (!isRefreshing) onRefresh();
    return new Promise(resolve => {
      finish.current = () => resolve('superseded');
    });
  }, false);
  const {run} = pull;
  const latestRun = useRef(run);
  useEffect(() => {
    latestRun.current = run;
  });
  useEffect(() => {
    if (isRefreshing && !finish.current) void latestRun.current();
    if (isRefreshing) return;
    finish.current?.();
    finish.current = undefined;
  }, [isRefreshing]);
  return pull;
}

type ListRowProps<Row> = RowParts<Row> & {row: Row; onOpen: (row: SwipeRowHandle | null) => void};

function PlainListRow<Row>({
  row,
  onOpen,
  renderRow,
  actionsOf,
  onRowPress,
  openWidth = 0,
}: ListRowProps<Row>) {
  const looks = useTheme(listLooks);
  const own = useRef<SwipeRowHandle>(null);
  const actions = actionsOf(row);
  const gap = openWidth - actions.length * ACTION_WIDTH;
  return (
    <SwipeRow
      ref={own}
      right={[
        ...(gap > 0 ? [{width: gap, style: looks.gap}] : []),
        ...actions.map(({text, icon, color, onPress}) => ({
          text,
          icon,
          width: ACTION_WIDTH,
          style: {backgroundColor: color, gap: 4},
          textStyle: looks.action,
          onPress() {
            own.current?.closeRow();
            onPress();
          },
        })),
      ]}
      onRowOpen={() => onOpen(own.current)}
      onPress={() => onRowPress(row)}
    >
      <View style={looks.row}>{renderRow(row)}</View>
    </SwipeRow>
  );
}

const ListRow = memo(PlainListRow, (before, after) => before.row === after.row) as typeof PlainListRow;

/** Overlaps the row above it, so that all rows have the same height. */
const Separator = () => <View style={useTheme(listLooks).separator} />;

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    frame: {flex: 1, overflow: 'hidden'},
    track: {flex: 1},
    list: webStyle({flex: 1, overscrollBehaviorY: 'contain'}),
    row: {height: ROW_HEIGHT},
    gap: {backgroundColor: theme.color_bg_base},
    action: {fontSize: theme.font_size_tag, lineHeight: theme.line_height_tag},
    separator: {
      height: StyleSheet.hairlineWidth,
      marginTop: -StyleSheet.hairlineWidth,
      marginLeft: 76,
      backgroundColor: theme.color_divider_line,
    },
  });
