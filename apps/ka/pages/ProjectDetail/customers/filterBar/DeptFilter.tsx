import {DeptSheet} from '@library/shared/org';
import {useContext, useState} from 'react';
import {StyleSheet} from 'react-native';
import {SpecialProjectDeptContext} from '../../../../hooks/kaHooks';
import {FilterTrigger} from './FilterTrigger';

type DeptFilterProps = {deptId: number | undefined; onDeptChange: (deptId: number) => void};

/** Chooses the department whose customers are shown, on any level. */
export function DeptFilter({deptId, onDeptChange}: DeptFilterProps) {
  const {deptLoading, deptTree, deptDict, hasFailed, reload} = useContext(SpecialProjectDeptContext);
  const [isOpen, setOpen] = useState(false);
  const dept = deptId === undefined ? undefined : deptDict[deptId];
  const open = () => {
    if (hasFailed) reload?.();
    setOpen(true);
  };
  return (
    <>
      <FilterTrigger
        name="部门"
        label={deptLoading ? '部门加载中...' : (dept?.fullDeptName ?? '请选择部门')}
        isSet={deptId !== undefined}
        isOpen={isOpen}
        style={styles.filling}
        onPress={open}
      />
      <DeptSheet
        title="请选择部门"
        visible={isOpen}
        tree={deptTree}
        value={dept?.fullDeptIdList ?? []}
        onClose={() => setOpen(false)}
        onConfirm={path => onDeptChange(Number(path.at(-1)?.value))}
      />
    </>
  );
}

const styles = StyleSheet.create({filling: {flex: 1}});
