import {useOneOpenRow} from '@library/shared/ui';
import {memo, type ReactElement, type ReactNode, useEffect, useRef} from 'react';
import {Animated, FlatList, StyleSheet} from 'react-native';
import {SwipeRow, type SwipeRowHandle, type Theme, useTheme, View} from 'vantel';
import {PullHeader, usePullRefresh, webStyle} from 'vantel/inner';

export const ROW_HEIGHT = 74;
const ACTION_WIDTH = 68;

export type RowAction = {text: string; icon: ReactNode; color: string; onPress: () => void};

type RowParts<Row> = {
  /** A row is drawn again when its record changes, and only then: whatever else it needs it reads when it acts. */
  renderRow: (row: Row) => ReactElement;
  /** What a row uncovers when it is swiped to the left. Pressing one closes it. */
  actionsOf: (row: Row) => readonly RowAction[];
  onRowPress: (row: Row) => void;
  /** How far a row opens, when that is further than its actions reach. */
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

/** The list of conversations: it is pulled down to refresh, and its rows have actions behind them. */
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
          onEndReachedThreshold={0.3}
          style={looks.list}
        />
      </Animated.View>
    </View>
  );
}

/** The pull of a list whose owner says when it refreshes, also when nobody has pulled. */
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

/** Lies over the row above it, so that every row has the same height. */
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
