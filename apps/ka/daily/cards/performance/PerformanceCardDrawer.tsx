/*
 * Asks whether a performance card covers the month or the double month, and for which department.
 * The choices live in the drawer's own state, and the caller learns of them only through
 * `onConfirm`.
 */
import type {Id} from '@library/core/id';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import type {CardContainerProps} from '../DailyReportCard';
import {ScopeChoice, ScopeSheet} from '../ScopeSheet';

/**
 * `false` stands for 本月 and `true` for 本双月.
 */
export type PerformanceScope = {readonly isDoubleMonth: boolean; readonly deptId?: Id};

type PerformanceCardDrawerProps = {
  visible: boolean;
  drawerData: PerformanceScope;
  deptInfo: CardContainerProps['deptInfo'];
  showDeptFilter?: boolean;
  onCancel: () => void;
  /**
   * `deptId` is `undefined` as long as no department is given or chosen.
   */
  onConfirm: (isDoubleMonth: boolean, deptId?: Id) => void;
};

const choices = [
  {label: '本月', value: false},
  {label: '本双月', value: true},
] as const;

export function PerformanceCardDrawer({
  drawerData,
  showDeptFilter = false,
  onConfirm,
  ...sheet
}: PerformanceCardDrawerProps) {
  // Both states read `drawerData` only when the drawer mounts. Later changes to it have no effect,
  // so the container must give a new key for each opening.
  const [deptId, setDeptId] = useState(drawerData.deptId);
  const [isDoubleMonth, setDoubleMonth] = useState(drawerData.isDoubleMonth);
  return (
    <ScopeSheet
      {...sheet}
      title="选择业绩进度"
      height={200}
      showDeptFilter={showDeptFilter}
      deptId={deptId}
      onDeptChange={setDeptId}
      onConfirm={() => onConfirm(isDoubleMonth, deptId)}
    >
      <View style={styles.row}>
        {choices.map(({label, value}) => (
          <ScopeChoice
            key={label}
            label={label}
            isChosen={value === isDoubleMonth}
            onPress={() => setDoubleMonth(value)}
          />
        ))}
      </View>
    </ScopeSheet>
  );
}

const styles = StyleSheet.create({row: {flexDirection: 'row', gap: 8, marginTop: 8}});
