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

/** For the home page's header, which leads to another version of the page. */
export type DepartmentPickerHandle = {
  /** Answers whether that changed the choice. */
  setDepartment(departmentId: unknown): Promise<boolean>;
};

export type DepartmentPickerProps = Pick<
  DeptPickerProps,
  'style' | 'textStyle' | 'iconColor' | 'downIconName' | 'prefix' | 'ellipsizeMode'
> & {
  ref?: Ref<DepartmentPickerHandle>;
  /** Only departments can be chosen. */
  hiddenEmployee?: boolean;
  onConfirm?: (chosen: Chosen) => void;
};

/** Chooses the department or salesperson whose figures the app shows. Without departments it isn't there. */
export function DepartmentPicker({ref, hiddenEmployee = false, onConfirm, ...looks}: DepartmentPickerProps) {
  const {departmentCanPicker, departmentList, departmentValues, departmentText} = useSelector(
    ({DepartmentPicker: slice}: BizState) => slice,
  );
  // Its name stands beside the figures, which don't wait for the tree.
  const isRemembered = useSelector(({DataBoard}: BizState) => !DataBoard.departmentLoaded) && departmentText;
  useDepartmentLoad();

  const confirm: DeptPickerProps['onConfirm'] = path => {
    const chosen = confirmDepartment(path);
    if (chosen) onConfirm?.(chosen);
  };
  useImperativeHandle(ref, () => ({
    async setDepartment(departmentId) {
      // Before the tree is there nothing can be found, and what it then chooses would undo this.
      await loadDepartments();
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
