import {fieldsOf, reducerMirror} from '@library/core/store';
import type {
  FeedbackRecord,
  ForewarningMetric,
  ManagementAnswer,
  ManagementDimension,
  ManagementMetric,
} from '../api/management';

/** The management board of a department. */
export type ManagementData = ManagementAnswer & {
  readonly forewarning_metrics: readonly ForewarningMetric[];
  readonly department_trace_metrics: readonly ManagementMetric[];
  readonly behave_process_metrics: readonly ManagementMetric[];
  readonly forewarning_feedback_record: FeedbackRecord;
};
export const defaultManagementData: ManagementData = {
  show_manage_board: false,
  expand: false,
  forewarning_metrics: [],
  department_trace_metrics: [],
  behave_process_metrics: [],
  forewarning_feedback_record: {
    forewarning_problem: 0,
    forewarning_feedback: 0,
    forewarning_no_feedback: 0,
  },
};

export type ManagementState = {
  readonly activeDimension?: ManagementDimension['id'];
  readonly dimensionLoading: boolean;
  readonly dimensionList: readonly ManagementDimension[];
  readonly managementLoading: boolean;
  /** Whether the last load has failed: the board is then an older one, or empty. */
  readonly hasFailed: boolean;
  readonly expanded: boolean;
  /** Whether the user gets the board. */
  readonly showManageBoard: boolean;
  /** Whether the user may choose the metrics. */
  readonly canUpdateSetting: boolean;
  /** Whether the board is shown with a department picker of its own. */
  readonly hasPicker: boolean;
  readonly managementData: ManagementData;
};
export const initialState: ManagementState = {
  dimensionLoading: true,
  dimensionList: [],
  managementLoading: true,
  hasFailed: false,
  expanded: false,
  showManageBoard: false,
  canUpdateSetting: false,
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
    'updateHasFailed',
    'updateManagementData',
    'updateExpanded',
    'updateShowManageBoard',
    'updateCanUpdateSetting',
    'updateHasPicker',
  ],
  'OSTREL_MANAGEMENT_DATA',
  types => ({
    [types.updateActiveDimension]: field('activeDimension'),
    [types.updateDimensionLoading]: field('dimensionLoading'),
    [types.updateDimensionList]: field('dimensionList'),
    [types.updateManagementLoading]: field('managementLoading'),
    [types.updateHasFailed]: field('hasFailed'),
    [types.updateManagementData]: field('managementData'),
    [types.updateExpanded]: field('expanded'),
    [types.updateShowManageBoard]: field('showManageBoard'),
    [types.updateCanUpdateSetting]: field('canUpdateSetting'),
    [types.updateHasPicker]: field('hasPicker'),
  }),
  initialState,
);
