import {ExpandableText} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors, type TableColumn, View} from 'vantel';
import type {RankingRow} from '../api/operations';
import {cellStyles, columnSets, heightOf, RenderMap, type RankingColumn, type RowHeights} from './columns';
import {RANK, type RankingMode, type Sorter} from './modes';

const LAST_GAP = 16;
const LOWEST = 80;

export const namesOf = ({sales}: RankingRow) => (sales ?? []).map(({name}) => name).join(', ') || '--';

/** The columns that the mode shows. Only consumer-goods departments rank companies by their value. */
export const shownColumns = (
  mode: RankingMode,
  ids: readonly string[],
  isConsumerGoodsDept: boolean,
): readonly RankingColumn[] =>
  ids.flatMap((id, at) => {
    const column = columnSets[mode][id];
    if (!column?.selectable || (mode === 'company' && column.key === RANK && !isConsumerGoodsDept)) return [];
    if (at < ids.length - 1) return [column];
    const style = [column.style, {marginRight: LAST_GAP}];
    return [{...column, width: (column.width ?? LOWEST) + LAST_GAP, style}];
  });

export type TableColumnsOptions = {
  mode: RankingMode;
  /** Ids of the columns after the first. */
  visible: readonly string[];
  followed: readonly string[];
  sorter: Sorter;
  heights: RowHeights;
  onHeight: (id: RankingRow['id'], height: number) => void;
  isConsumerGoodsDept: boolean;
  isSaleView: boolean;
};

/** The columns of a ranking's table: the row's name first, then those that the user has chosen. */
export function tableColumns({
  mode,
  visible,
  followed,
  sorter,
  heights,
  onHeight,
  isConsumerGoodsDept,
  isSaleView,
}: TableColumnsOptions): readonly TableColumn<RankingRow>[] {
  const isTeam = mode === 'department' || mode === 'sales';

  const salespeople: RankingColumn['render'] = (_value, row) => (
    <ExpandableText
      fontSize={12}
      lineHeight={18}
      place="over"
      moreText="...展开"
      textStyle={cellStyles.name}
      toggleStyle={styles.toggle}
      onToggled={(isOpen, height) => onHeight(row.id, isOpen ? Math.max(height, LOWEST) : LOWEST)}
    >
      {namesOf(row)}
    </ExpandableText>
  );
  const inRow = (column: RankingColumn): RankingColumn => {
    const render = column.key === 'sales' ? salespeople : column.render;
    return {
      ...column,
      style: [column.style, styles.cell],
      render: (value, row) => (
        <View style={[styles.middle, {height: heightOf(row, heights)}]}>{render?.(value, row)}</View>
      ),
    };
  };

  function leadColumn(): RankingColumn {
    const set = columnSets[mode];
    if (mode === 'department') return set['departmentName'] as RankingColumn;
    if (mode === 'sales') {
      const column = set['saleName'] as RankingColumn;
      return {...column, render: (value, row) => column.render?.(value, row, isSaleView)};
    }
    const column = set['name'] as RankingColumn;
    return {
      ...column,
      style: [column.style, styles.cell],
      render: RenderMap.customerName(followed, heights, mode),
    };
  }

  const shown = shownColumns(mode, visible, isConsumerGoodsDept);
  return [leadColumn(), ...(isTeam ? shown : shown.map(inRow))].map(column =>
    column.key === sorter.sorterField
      ? {...column, defaultSortOrder: sorter.sorterAsc === true ? 'ascend' : 'descend'}
      : column,
  );
}

const styles = StyleSheet.create({
  // The boxes in the cells give the row its height.
  cell: {paddingVertical: 0},
  middle: {justifyContent: 'center'},
  toggle: {color: colors.grey_9, textAlign: 'right'},
});
