import {FilterBar} from '@library/shared/filters';
import {type ReactNode, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Portal, RefreshList, type SwipeAction, SwipeRow, type Theme, useTheme, View} from 'vantel';
import type {AgencyList} from './useAgencyList';
import {useFirstTap} from './useFirstTap';

export type AgencyListPageProps<Row> = {
  list: AgencyList<Row>;
  /** Of the page's own: its filters open in it. */
  portalRootName: string;
  /** Scrolls with the rows. */
  header?: ReactNode;
  renderCard: (row: Row) => ReactNode;
  /** What a swipe to the left uncovers. */
  actionsOf?: (row: Row) => readonly SwipeAction[];
  onSwiped?: () => void;
  onPress?: (row: Row) => void;
};

const ACTION_WIDTH = 68;

/** The frame of the three lists. The host draws the tabs above them. */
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
  const drawRow = (row: Row) => {
    const card = <View style={looks.card}>{renderCard(row)}</View>;
    if (!actionsOf) return card;
    const actions = actionsOf(row).map(action => ({
      width: ACTION_WIDTH,
      textProps: {numberOfLines: 2},
      ...action,
    }));
    return (
      <SwipeRow
        right={actions}
        style={looks.row}
        setLocked={setSwiping}
        onRowDidOpen={onSwiped}
        onPress={() => open(row)}
      >
        {card}
      </SwipeRow>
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
