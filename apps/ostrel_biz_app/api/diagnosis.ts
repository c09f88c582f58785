import type {Figure} from '@library/shared/format';

/** The back end's codes for what can be diagnosed. */
export const EDiagnoseTypeEnum = {group: 1, account: 2, plan: 3} as const;
export type DiagnoseType = (typeof EDiagnoseTypeEnum)[keyof typeof EDiagnoseTypeEnum];

/** A business group, an ad account in it, or a plan of that account. */
export type DiagnoseNode = {
  name: string;
  /** The change against the same hours of yesterday: in yuan, and in percent. */
  diff: number;
  ratio: number;
  /** Missing for groups. */
  id?: number | string;
  type?: DiagnoseType;
  child?: readonly DiagnoseNode[] | null;
};

/** The groups whose consumption has fallen, the largest fall first. */
export type DiagnoseConclusion = {
  readonly group_list: readonly DiagnoseNode[];
};

/** The company, salespeople and others to which an account or a plan belongs. */
export type Owners = {
  company_name?: string;
  company_id?: number | string;
  group_name?: string;
  sales_name?: string;
  sales_id?: number | string;
};

/** The sections of an account's figures. */
export const EAdvDataTypeKey = {core: 1, basic: 2, material: 3} as const;

export type AdvDataRow = {
  key?: string;
  type_key: number;
  text: string;
  data: Figure;
  /** The format of `data`. */
  format_type: number;
  /** The change against the day before, in percent. */
  ratio?: number | null;
};

export type AccountDiagnoseResult = Owners & {
  conclusions?: readonly string[] | null;
  /** The names of figures that need attention. */
  need_focus_tag?: readonly string[] | null;
  adv_data?: readonly AdvDataRow[] | null;
};

export type PlanConclusion = {
  type_name: string;
  status_code: number;
  status_name: string;
  summary?: string;
  details?: readonly string[] | null;
};

/** A step on an ad's way to the user: the share that passes, and the usual one, in percent. */
export type FunnelStep = {text: string; ratio?: number | null; data?: number | null};

export type PlanDiagnoseResult = Owners & {
  account_name?: string;
  account_id?: number | string;
  ad_status?: readonly string[] | null;
  conclusions?: readonly PlanConclusion[] | null;
  /** The changes to the plan, and the time that they cover. */
  op_log?: readonly {key: string; text: string}[] | null;
  op_log_start_time?: string;
  op_log_end_time?: string;
  funnel_steps?: readonly FunnelStep[] | null;
  funnel_steps_start_time?: string;
  funnel_steps_end_time?: string;
  predict_data?: readonly Pick<AdvDataRow, 'text' | 'data' | 'format_type'>[] | null;
};
