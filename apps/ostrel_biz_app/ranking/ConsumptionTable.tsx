import {type Ref, useCallback, useMemo, useState} from 'react';
import {StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {Table, type TableHandle, type TableProps} from 'vantel';
import type {RankingRow} from '../api/operations';
import type {BizState} from '../store';
import {indicatorEntries} from '../store/rankingColumns';
import type {RowHeights} from './columns';
import type {RankingMode, Sorter} from './modes';
import {tableColumns} from './tableColumns';

export type ConsumptionTableProps = {
  type: RankingMode;
  /** The rows in the back end's order. */
  data: readonly RankingRow[];
  loading: boolean;
  /** Ids of the customers that the user follows. */
  focusList: readonly string[];
  /** The order at first. Later the table keeps its own mark, unless it is told to move it. */
  initSortParams: Sorter;
  /** Gets an empty object when the user ends the order. */
  onSorterChange: (sorter: Sorter) => void;
  isConsumerGoodsDept?: boolean;
  /** Whether all rows belong to one salesperson. */
  isSaleView?: boolean;
  ref?: Ref<TableHandle<RankingRow>>;
};

/** The rows of a ranking with the columns that the user has chosen for it. */
export function ConsumptionTable({
  type: mode,
  data,
  loading,
  focusList,
  initSortParams,
  onSorterChange,
  isConsumerGoodsDept = false,
  isSaleView = false,
  ref,
}: ConsumptionTableProps) {
  const {visible} = useSelector(({CustomizeList}: BizState) => CustomizeList[indicatorEntries[mode]]);
  const [heights, setHeights] = useState<RowHeights>({});
  const onHeight = useCallback(
    (id: RankingRow['id'], height: number) => setHeights(old => ({...old, [id]: height})),
    [],
  );
  const columns = useMemo(
    () =>
      tableColumns({
        mode,
        visible,
        followed: focusList,
        sorter: initSortParams,
        heights,
        onHeight,
        isConsumerGoodsDept,
        isSaleView,
      }),
    [mode, visible, focusList, initSortParams, heights, onHeight, isConsumerGoodsDept, isSaleView],
  );
  const onChange: TableProps<RankingRow>['onChange'] = (_kind, {sort}) => {
    if (sort) onSorterChange(sort.order ? {sorterField: sort.key, sorterAsc: sort.order === 'ascend'} : {});
  };
  return (
    <Table
      ref={ref}
      columns={columns}
      data={data}
      rowKey="id"
      sticky
      fixedColNums={1}
      inScroller
      loading={loading}
      headerStyle={styles.header}
      rowsStyle={styles.row}
      onChange={onChange}
    />
  );
}

const styles = StyleSheet.create({header: {minHeight: 38}, row: {minHeight: 50}});
