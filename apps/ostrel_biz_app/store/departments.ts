import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {DeptNode} from '@library/shared/org';
import type {SaleUserInfo} from '@library/shared/services/sales';
import type {Scope} from '../api/operations';

/** A department's figures or one salesperson's. */
export type DepartmentParams = {departmentId?: number | string; employeeId?: number | string};

/** As the back ends call it. */
export const scopeOf = ({departmentId, employeeId}: DepartmentParams): Scope => ({
  dept_id: departmentId,
  sales_id: employeeId,
});

export type DepartmentPickerState = {
  readonly departmentList: readonly DeptNode[];
  /** The ids on the way to the choice, from the top. */
  readonly departmentValues: readonly (number | string)[];
  readonly departmentText: string;
  readonly departmentCanPicker: boolean;
  readonly departmentParams: DepartmentParams;
  /** The choice has no departments below it. */
  readonly departmentIsLast: boolean;
  readonly saleInfo: SaleUserInfo;
  /** The tree couldn't be loaded: until it is, the user sees himself. */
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
