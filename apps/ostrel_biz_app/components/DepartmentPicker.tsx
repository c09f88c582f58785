import {isChinaNode, isInnerNet} from '@library/common/innerNet';
import {DeptPicker, type DeptPickerProps} from '@library/shared/org';
import {type Ref, useImperativeHandle} from 'react';
import {useSelector} from 'react-redux';
import type {BizState} from '../store';
import {
  type Chosen,
  confirmDepartment,
  findDepartment,
  loadDepartments,
  loadEmployees,
} from '../store/loadDepartments';
import {useDepartmentLoad} from './useDepartmentLoad';

/** Lets the home page's header choose a department. */
export type DepartmentPickerHandle = {
  /** Resolves to whether the choice has changed. */
  setDepartment(departmentId: unknown): Promise<boolean>;
};

export type DepartmentPickerProps = Pick<
  DeptPickerProps,
  'style' | 'textStyle' | 'iconColor' | 'downIconName' | 'prefix' | 'ellipsizeMode'
> & {
  ref?: Ref<DepartmentPickerHandle>;
  /** Allows only departments, no people. */
  hiddenEmployee?: boolean;
  onConfirm?: (chosen: Chosen) => void;
};

/** Chooses the department or salesperson whose figures the app shows. It isn't shown to users without departments. */
export function DepartmentPicker({ref, hiddenEmployee = false, onConfirm, ...looks}: DepartmentPickerProps) {
  const {departmentCanPicker, departmentList, departmentValues, departmentText} = useSelector(
    ({DepartmentPicker: slice}: BizState) => slice,
  );
  // The name of the last choice is shown before the tree is loaded, as the figures don't wait for it either.
  const isRemembered = useSelector(({DataBoard}: BizState) => !DataBoard.departmentLoaded) && departmentText;
  useDepartmentLoad();

  const confirm: DeptPickerProps['onConfirm'] = path => {
    const chosen = confirmDepartment(path);
    if (chosen) onConfirm?.(chosen);
  };
  useImperativeHandle(ref, () => ({
    async setDepartment(departmentId) {
      // Without the tree no department can be found, and the choice made after loading it would replace this one.
      if (isInnerNet() && isChinaNode()) await loadDepartments();
      const path = findDepartment(departmentId);
      if (path) confirm(path);
      return path !== undefined;
    },
  }));

  if (!departmentCanPicker && !isRemembered) return null;
  return (
    <DeptPicker
      {...looks}
      tree={departmentList}
      value={departmentValues}
      label={departmentText}
      hideEmployees={hiddenEmployee}
      onOpened={path => void loadEmployees(path)}
      onConfirm={confirm}
    />
  );
}
