import {incentiveTool} from './backends';

/** A period over which the board counts. Requests send its id as the frequency. */
export type ManagementDimension = {id: number | string; name: string; default_select?: boolean};
/** `display_pattern_code` is the format of the value. */
export type SubMetric = {name?: string; display_pattern_code?: number; value?: number | null};
export type ManagementMetric = {
  metric_id: number | string;
  metric_name: string;
  tag?: string;
  /** The first is the metric's own value. */
  sub_metric_infos?: readonly SubMetric[] | null;
};
export type ForewarningMetric = ManagementMetric & {forewarning_tip: string};
/** The results of yesterday's warnings. */
export type FeedbackRecord = {
  forewarning_problem: number;
  forewarning_feedback: number;
  forewarning_no_feedback: number;
};
export type ManagementAnswer = {
  department_id?: number | string;
  show_manage_board: boolean;
  expand?: boolean;
  can_update_setting?: boolean;
  forewarning_metrics?: readonly ForewarningMetric[] | null;
  department_trace_metrics?: readonly ManagementMetric[] | null;
  behave_process_metrics?: readonly ManagementMetric[] | null;
  forewarning_feedback_record?: Partial<FeedbackRecord> | null;
  data_output_time?: number | string | null;
};
export const AppraisalFrequencyType = {MANAGE_MUST_SEE: 7} as const;

export const incentiveToolApi = {
  bizAppraisalFrequency: incentiveTool.operation<{type: number}, readonly ManagementDimension[]>(
    '/appraisal/frequency',
  ),
  homePageInfo: incentiveTool.operation<
    {frequency: number | string; department_id: number | string},
    ManagementAnswer
  >('/appraisal/home_page'),
};
