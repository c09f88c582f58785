import type {Id} from '@library/core/id';
import {DeptLabel, DeptSheet} from '@library/shared/org';
import {BottomSheet} from '@library/shared/ui';
import {useEffect, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {DropDown, type DropDownHandle, Placeholder, type Theme, useTheme, View} from 'vantel';
import {ALL_LEVEL_OPTIONS, ALL_LEVEL_VALUE, SHOW_LEVEL_FILTER_THRESHOLD} from '../../../hooks/deptTree';
import type {DeptState} from '../../../hooks/useDept';
import {reportListEvents} from '../events';

export type DeptLevel = {
  readonly deptId?: Id;
  /** How many levels below the department are included. */
  readonly level: number;
};

type DeptLevelFilterProps = {
  depts: DeptState;
  value: DeptLevel;
  onValueChange: (value: DeptLevel) => void;
  /** The choice of levels lies over the whole page: it closes as soon as something else is shown there. */
  isHidden?: boolean;
};

/** The page's layer for the choice of levels. */
export const LEVEL_FILTER_PORTAL = 'levelFilterPortal';

const levelsOf = (depth: number) => [
  ...ALL_LEVEL_OPTIONS,
  ...Array.from({length: depth - 1}, (_, at) => ({label: `-${at + 1}层级`, value: at + 1})),
];

/** Chooses the department, and how many levels below it, whose reports a leader sees. */
export function DeptLevelFilter({depts, value, onValueChange, isHidden = false}: DeptLevelFilterProps) {
  const looks = useTheme(filterLooks);
  const [isOpen, setOpen] = useState(false);
  const [hasChosen, setChosen] = useState(false);
  const close = () => setOpen(false);
  const levels = useRef<DropDownHandle>(null);
  useEffect(() => {
    if (isHidden) levels.current?.closeDropDown();
  }, [isHidden]);

  const {deptTree, deptDict, deptLoading, hasFailed = false, reload} = depts;
  if (!deptLoading && !hasFailed && deptTree.length === 0) return null;

  const dept = value.deptId === undefined ? undefined : deptDict[value.deptId];
  const depth = dept?.reverseDepth ?? 0;
  const hasLevels = depth >= SHOW_LEVEL_FILTER_THRESHOLD;
  const name = dept?.fullDeptName ?? '请选择部门';
  const color = hasChosen ? looks.chosen : looks.usual;
  return (
    <View style={looks.bar}>
      <DeptLabel
        title="请选择部门"
        label={deptLoading ? '部门加载中...' : name}
        ellipsizeMode="head"
        iconName={isOpen ? 'up-filled' : 'down-filled'}
        iconColor={color.color}
        textStyle={[looks.name, color]}
        style={hasLevels ? looks.beside : looks.alone}
        onPress={() => setOpen(true)}
      />
      {hasLevels && (
        <>
          <View style={looks.divider} />
          <DropDown ref={levels} portalRootName={LEVEL_FILTER_PORTAL} style={looks.levels}>
            <DropDown.Item
              options={levelsOf(depth)}
              value={value.level}
              onChange={level => {
                reportListEvents.collectLevelChangeCk();
                onValueChange({...value, level});
              }}
            />
          </DropDown>
        </>
      )}
      <DeptSheet
        title="请选择部门"
        visible={isOpen && !hasFailed}
        tree={deptTree}
        value={dept?.fullDeptIdList ?? []}
        allowsEmpty
        onClose={close}
        onConfirm={path => {
          onValueChange({deptId: path.at(-1)?.value, level: ALL_LEVEL_VALUE});
          setChosen(true);
        }}
      />
      <BottomSheet
        visible={isOpen && hasFailed}
        title="部门选择"
        confirmText="确认"
        height={480}
        onClose={close}
        onConfirm={close}
      >
        <Placeholder title="部门拉取失败，请点击重试" buttonText="刷新" onPress={reload} />
      </BottomSheet>
    </View>
  );
}

const filterLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 44,
      paddingHorizontal: theme.padding_md,
      backgroundColor: theme.color_bg_white,
    },
    name: {fontSize: theme.font_size_h5},
    usual: {color: theme.color_text_content},
    chosen: {color: theme.color_brand_primary},
    beside: {flex: 1},
    alone: {maxWidth: '80%'},
    divider: {
      width: theme.border_width_regular,
      height: 16,
      marginHorizontal: theme.padding_sm,
      backgroundColor: theme.color_divider_line,
    },
    levels: {width: 78, height: 44},
  });
