/*
 * Builds the checkbox column of the customer table, with a box per row and one in the header for
 * everything the filter finds. The selection itself belongs to the caller: presses work out a new
 * list of keys and hand it to `onRowSelect`. Selecting all asks the server for the keys, because
 * not all rows need be loaded, and a ref to the current filter keeps a late answer from being
 * applied to other rows.
 */
import {useOneAtATime} from '@library/shared/data';
import {enumLabel} from '@library/shared/enums';
import {call, tellFailure} from '@library/shared/http';
import {useWorkToast} from '@library/shared/ui';
import {useLayoutEffect, useRef} from 'react';
import {Pressable} from 'react-native';
import {colors, Icon, Toast} from 'vantel';
import {projectApi} from '../../../../projects/api';
import {CUSTOMER_STATISTICS_DIMENSION} from '../../../../projects/constants';
import {projectDetailEvents} from '../../../../projects/events';
import type {ProjectCustomerFilter} from '../../../../projects/model/customerFilter';
import type {ProjectCustomerRow} from '../../../../projects/model/customerRow';
import type {CustomerColumn} from '../columns/cells';

export type RowKey = number | string;

type SelectColumnOptions = {
  rowKey: keyof ProjectCustomerRow;
  searchFilter: ProjectCustomerFilter;
  /** May include rows that aren't loaded yet. */
  selectedRowKeys: readonly RowKey[];
  onRowSelect: (keys: readonly RowKey[]) => void;
  /** The number of rows that the filter finds. */
  total: number;
};

type CheckProps = {label: string; isChecked: boolean; onPress: () => void};

const Check = ({label, isChecked, onPress}: CheckProps) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={isChecked}
    hitSlop={10}
    onPress={onPress}
  >
    <Icon
      name={isChecked ? 'check-filled' : 'circle-outline'}
      size={18}
      color={isChecked ? colors.primary_6 : colors.grey_8}
    />
  </Pressable>
);

/** Ticks rows one by one, or all that the filter finds. */
export function useSelectColumn({
  rowKey,
  searchFilter,
  selectedRowKeys,
  onRowSelect,
  total,
}: SelectColumnOptions): CustomerColumn {
  const shown = useRef<ProjectCustomerFilter>(undefined);
  useLayoutEffect(() => {
    shown.current = searchFilter;
    // Runs on a change of filter and when the table goes away, so an answer that arrives after
    // unmounting is ignored as well.
    return () => {
      shown.current = undefined;
    };
  }, [searchFilter]);

  const during = useWorkToast();
  const [selectAll] = useOneAtATime(async () => {
    try {
      const asked = call(projectApi.getAllAccountId, {pageNumber: 1, pageSize: 1, filter: searchFilter});
      // The answer would replace a row that is ticked meanwhile.
      const keys = (await during('加载中...', asked, {mask: true})) ?? [];
      // The ids belong to another filter than the rows on the screen.
      if (shown.current !== searchFilter) return;
      // This replaces the selection instead of adding to it; an answer without keys clears it.
      onRowSelect(keys);
      const kind = enumLabel(CUSTOMER_STATISTICS_DIMENSION, searchFilter.customerItemType);
      Toast.info(`已选择所有${kind}，共${keys.length}个`);
      projectDetailEvents.collectSelectAll();
    } catch (error) {
      // A failure is told only while its filter is still in use, since nobody waits for the old
      // one any more.
      if (shown.current === searchFilter) tellFailure(error);
    }
  });

  // Only the counts are compared, as the keys of rows not yet loaded can't be checked here.
  // Without `total > 0`, an empty table would show a ticked header: 0 keys equal 0 rows.
  const isAll = total > 0 && selectedRowKeys.length === total;
  const toggle = (key: RowKey) => {
    // Relation groups can only take part all together.
    if (rowKey === 'relationGroupId') return;
    // If removing the key shortens the list, it was ticked and stays out; otherwise it is added at
    // the end. From [4, 7], pressing 7 gives [4] and pressing 9 gives [4, 7, 9].
    const others = selectedRowKeys.filter(one => one !== key);
    onRowSelect(others.length < selectedRowKeys.length ? others : [...others, key]);
  };
  return {
    key: 'action',
    width: 20,
    style: {marginLeft: 12, paddingHorizontal: 0},
    title: (
      <Check label="全选" isChecked={isAll} onPress={() => (isAll ? onRowSelect([]) : void selectAll())} />
    ),
    // The cast holds only if `rowKey` names a field with a number or string, and that field must
    // hold the same ids that `getAllAccountId` returns, or selecting all would tick no boxes.
    render(_value, row) {
      const key = row[rowKey] as RowKey;
      return <Check label="选择" isChecked={selectedRowKeys.includes(key)} onPress={() => toggle(key)} />;
    },
  };
}
