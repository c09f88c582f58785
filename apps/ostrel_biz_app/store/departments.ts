import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {DeptNode} from '@library/shared/org';
import type {SaleUserInfo} from '@library/shared/services/sales';
import type {Scope} from '../api/operations';

/** The chosen department, or the chosen salesperson. */
export type DepartmentParams = {departmentId?: number | string; employeeId?: number | string};

/** The same scope with the back ends' field names. */
export const scopeOf = ({departmentId, employeeId}: DepartmentParams): Scope => ({
  dept_id: departmentId,
  sales_id: employeeId,
});

export type DepartmentPickerState = {
  readonly departmentList: readonly DeptNode[];
  /** The ids from the top department to the chosen one. */
  readonly departmentValues: readonly (number | string)[];
  readonly departmentText: string;
  readonly departmentCanPicker: boolean;
  readonly departmentParams: DepartmentParams;
  /** Whether there are no departments below the chosen one. */
  readonly departmentIsLast: boolean;
  readonly saleInfo: SaleUserInfo;
  /** Whether the tree couldn't be loaded: until it is, the user's own figures are shown. */
  readonly isProvisional: boolean;
};

const initial: DepartmentPickerState = {
  departmentList: [],
  departmentValues: [],
  departmentText: '',
  departmentCanPicker: false,
  departmentParams: {employeeId: ''},
  departmentIsLast: false,
  saleInfo: {auth_employee: {}, opt_employee: {}},
  isProvisional: false,
};

const field = fieldsOf<DepartmentPickerState>();

export const {actions: departmentActions, reducer: departmentReducer} = reducerMirror(
  [
    'updateDepartmentList',
    'updateDepartmentText',
    'updateDepartmentValues',
    'updateDepartmentParams',
    'updateDepartmentIsLast',
    'updateSaleInfo',
    'updateIsProvisional',
    'resetDepartmentPicker',
  ],
  'OSTREL_DEPARTMENT_PICKER',
  types => ({
    [types.updateDepartmentList]: (state, {payload}: Action<readonly DeptNode[]>) => ({
      ...state,
      departmentList: payload,
      departmentCanPicker: payload.length > 0,
    }),
    [types.updateDepartmentText]: field('departmentText'),
    [types.updateDepartmentValues]: field('departmentValues'),
    [types.updateDepartmentParams]: field('departmentParams'),
    [types.updateDepartmentIsLast]: field('departmentIsLast'),
    [types.updateSaleInfo]: field('saleInfo'),
    [types.updateIsProvisional]: field('isProvisional'),
    [types.resetDepartmentPicker]: () => initial,
  }),
  initial,
);
