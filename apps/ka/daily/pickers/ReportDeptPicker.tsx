import type {Id} from '@library/core/id';
import {DeptSheet} from '@library/shared/org';
import type {DeptTreeNode} from '../../hooks/deptTree';

type ReportDeptPickerProps = {
  visible: boolean;
  tree: readonly DeptTreeNode[];
  dept?: DeptTreeNode;
  onClose: () => void;
  onChange: (deptId: Id) => void;
};

/** Chooses a department of any level; it opens once the departments are loaded. */
export const ReportDeptPicker = ({dept, onChange, ...sheet}: ReportDeptPickerProps) => (
  <DeptSheet
    {...sheet}
    title="请选择部门"
    value={dept?.fullDeptIdList ?? []}
    onConfirm={path => path.slice(-1).forEach(({value}) => onChange(value))}
  />
);
