import {fieldsOf, reducerMirror} from '@library/core/store';

export const defaultManagementData = {
  show_manage_board: false,
  expand: false,
  forewarning_metrics: [] as readonly unknown[],
  department_trace_metrics: [] as readonly unknown[],
  behave_process_metrics: [] as readonly unknown[],
  forewarning_feedback_record: {
    forewarning_problem: 0,
    forewarning_feedback: 0,
    forewarning_no_feedback: 0,
  },
  feedback_output_time: undefined as string | undefined,
  data_output_time: undefined as string | undefined,
};
export type ManagementData = Readonly<typeof defaultManagementData>;

export type ManagementState = {
  readonly activeDimension?: string;
  readonly dimensionLoading: boolean;
  readonly dimensionList: readonly unknown[];
  readonly managementLoading: boolean;
  readonly expanded: boolean;
  readonly showManageBoard: boolean;
  /** The board is there, with its own choice of department. */
  readonly hasPicker: boolean;
  readonly managementData: ManagementData;
};
export const initialState: ManagementState = {
  dimensionLoading: true,
  dimensionList: [],
  managementLoading: true,
  expanded: false,
  showManageBoard: false,
  hasPicker: false,
  managementData: defaultManagementData,
};

const field = fieldsOf<ManagementState>();

export const {actions: managementActions, reducer: managementReducer} = reducerMirror(
  [
    'updateActiveDimension',
    'updateDimensionLoading',
    'updateDimensionList',
    'updateManagementLoading',
    'updateManagementData',
    'updateExpanded',
    'updateShowManageBoard',
    'updateHasPicker',
  ],
  'OSTREL_MANAGEMENT_DATA',
  types => ({
    [types.updateActiveDimension]: field('activeDimension'),
    [types.updateDimensionLoading]: field('dimensionLoading'),
    [types.updateDimensionList]: field('dimensionList'),
    [types.updateManagementLoading]: field('managementLoading'),
    [types.updateManagementData]: field('managementData'),
    [types.updateExpanded]: field('expanded'),
    [types.updateShowManageBoard]: field('showManageBoard'),
    [types.updateHasPicker]: field('hasPicker'),
  }),
  initialState,
);
