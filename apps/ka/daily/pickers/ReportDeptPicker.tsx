import type {Id} from '@library/core/id';
import {useOpenSheet} from '@library/core/navigation';
import {CascaderSliding, Toast} from 'vantel';
import type {DeptTreeNode} from '../../hooks/deptTree';

type ReportDeptPickerProps = {
  visible: boolean;
  tree: readonly DeptTreeNode[];
  dept?: DeptTreeNode;
  onClose: () => void;
  onChange: (deptId: Id) => void;
};

/** Chooses a department of any level; it opens once the departments are loaded. */
export function ReportDeptPicker({visible, tree, dept, onClose, onChange}: ReportDeptPickerProps) {
  useOpenSheet(visible, onClose);
  return (
    <CascaderSliding
      title="请选择部门"
      visible={visible && tree.length > 0}
      data={tree}
      value={dept?.fullDeptIdList ?? []}
      onCancel={onClose}
      onMaskPress={onClose}
      onConfirm={path => {
        const last = path.at(-1);
        if (last === undefined) return void Toast.error('请选择部门');
        onChange(last);
        onClose();
      }}
    />
  );
}
