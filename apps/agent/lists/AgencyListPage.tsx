import {withoutRepeats} from '@library/shared/data';
import {FilterBar} from '@library/shared/filters';
import {useOneOpenRow} from '@library/shared/ui';
import {type ReactNode, useRef, useState} from 'react';
import {type GestureResponderEvent, StyleSheet} from 'react-native';
import {
  Portal,
  RefreshList,
  type SwipeAction,
  SwipeRow,
  type SwipeRowHandle,
  type SwipeRowProps,
  type Theme,
  useTheme,
  View,
} from 'vantel';
import type {AgencyList} from './useAgencyList';
import {useFirstTap} from './useFirstTap';

export type AgencyListPageProps<Row> = {
  list: AgencyList<Row>;
  /** The page's own portal, in which its filters open. */
  portalRootName: string;
  /** Scrolls with the rows. */
  header?: ReactNode;
  renderCard: (row: Row) => ReactNode;
  /** The buttons that a swipe to the left uncovers. */
  actionsOf?: (row: Row) => readonly SwipeAction[];
  onSwiped?: () => void;
  onPress?: (row: Row) => void;
};

const ACTION_WIDTH = 68;

type CardRowProps = Omit<SwipeRowProps, 'ref'> & {
  actions: readonly SwipeAction[];
  onOpen: (row: SwipeRowHandle | null) => void;
};

/** The swiped row closes when one of its buttons is pressed. */
function CardRow({actions, onOpen, ...props}: CardRowProps) {
  const looks = useTheme(pageLooks);
  const own = useRef<SwipeRowHandle>(null);
  const right = actions.map(({onPress, ...action}) => ({
    width: ACTION_WIDTH,
    textProps: {numberOfLines: 2},
    ...action,
    onPress(event: GestureResponderEvent) {
      own.current?.closeRow();
      onPress?.(event);
    },
  }));
  return (
    <SwipeRow
      {...props}
      ref={own}
      right={right}
      style={looks.row}
      swipeGestureBegan={() => onOpen(own.current)}
    />
  );
}

/** The frame of the lists of customers, accounts and plans. The host draws the tabs above them. */
export function AgencyListPage<Row>({
  list,
  portalRootName,
  header,
  renderCard,
  actionsOf,
  onSwiped,
  onPress,
}: AgencyListPageProps<Row>) {
  const looks = useTheme(pageLooks);
  const [isSwiping, setSwiping] = useState(false);
  const open = useFirstTap(onPress);
  const closeOther = useOneOpenRow();
  const drawRow = (row: Row) => {
    const card = <View style={looks.card}>{renderCard(row)}</View>;
    if (!actionsOf) return card;
    return (
      <CardRow
        actions={actionsOf(row)}
        onOpen={closeOther}
        setLocked={setSwiping}
        onRowDidOpen={onSwiped}
        onPress={() => open(row)}
      >
        {card}
      </CardRow>
    );
  };
  return (
    <Portal.Root name={portalRootName}>
      <View style={looks.page}>
        <FilterBar
          collections={list.collections}
          value={list.values}
          onChange={list.change}
          portalRootName={portalRootName}
        />
        <RefreshList<Row>
          paging={list.paging}
          data={withoutRepeats(list.rows, list.keyOf)}
          scrollEnabled={!isSwiping}
          keyExtractor={list.keyOf}
          renderHeader={() => header || <View style={looks.gap} />}
          renderItemSeparator={Gap}
          renderItem={row => <>{drawRow(row)}</>}
          contentStyle={looks.rows}
        />
      </View>
    </Portal.Root>
  );
}

const Gap = () => <View style={useTheme(pageLooks).gap} />;

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_base},
    rows: {paddingHorizontal: theme.padding_md, paddingBottom: theme.padding_md},
    gap: {height: theme.padding_md},
    row: {borderRadius: theme.border_radius_lg, overflow: 'hidden'},
    card: {
      gap: theme.padding_md,
      padding: theme.padding_md,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
  });
