import type {Id} from '@library/core/id';
import {settings} from '../settings';

/** The types of visits in the sales system, and two that only staff who sell through agents can choose. */
export const VISIT_TYPE = {
  ...settings.visitTypes,
  WORKSET_BASE_CHANNEL: 'WORKSET_BASE_CHANNEL',
  AGENT_BASE_CHANNEL: 'AGENT_BASE_CHANNEL',
} as const;
export type VisitType = number | string;

const {WORKSET, OPPORTUNITY, AGENT, OTHER, WORKSET_BASE_CHANNEL, AGENT_BASE_CHANNEL} = VISIT_TYPE;

export const VISIT_TYPE_NAME_MAP: Readonly<Record<VisitType, {readonly text: string}>> = {
  [WORKSET]: {text: '客户'},
  [OPPORTUNITY]: {text: '商机'},
  [AGENT]: {text: '代理商'},
  [OTHER]: {text: '其他'},
  [WORKSET_BASE_CHANNEL]: {text: '客户'},
  [AGENT_BASE_CHANNEL]: {text: '代理商'},
};

const choicesOf = (...types: readonly VisitType[]) =>
  types.map(value => ({value, text: VISIT_TYPE_NAME_MAP[value]?.text ?? ''}));

export const VISIT_TYPE_CONFIG = choicesOf(WORKSET, OPPORTUNITY, AGENT, OTHER);
/** The types for staff who sell through agents. */
export const VISIT_TYPE_CONFIG_BASE_CHANNEL = choicesOf(AGENT_BASE_CHANNEL, WORKSET_BASE_CHANNEL, OTHER);

export const VISIT_SCENARIO = settings.visitScenarios;
export type VisitScenario = number | string;

export const VISIT_SCENARIO_CONFIG: readonly {readonly value: VisitScenario; readonly text: string}[] = [
  {value: VISIT_SCENARIO.STOCK_AGENT, text: '存量代理商'},
  {value: VISIT_SCENARIO.POTENTIAL_AGENT, text: '潜在代理商'},
  {value: VISIT_SCENARIO.ACCOMPANIED_AGENT, text: '随访代理商'},
];

/** The features that plan visits. */
export const VISIT_SOURCE = {CULTIVATE: 1, AGENT_CALENDAR: 2} as const;
export type VisitSource = (typeof VISIT_SOURCE)[keyof typeof VISIT_SOURCE];

export const CHECK_STATUS = {
  WAIT_VISIT_OUT: 1,
  VISIT_SUCCEEDED: 2,
  EXPIRED: 3,
  FAILED: 4,
  WAIT_VISIT: 5,
} as const;
export type CheckStatus = (typeof CHECK_STATUS)[keyof typeof CHECK_STATUS];

/** The department that helps with shootings and broadcasts, and says which in its visits. */
export const CNR_DEPARTMENT_ID = settings.supportDepartment;

const contentsOf = (choices: typeof settings.visitContents) => choices.map(([code, desc]) => ({code, desc}));

export const VISIT_SERVICE_CONTENT = contentsOf(settings.visitContents);
export const VISIT_CNR_SERVICE_CONTENT = contentsOf(settings.supportContents);

export type VisitLocation = {
  readonly address?: string;
  readonly latitude?: number;
  readonly longitude?: number;
};

/** A task that a project has given to the salespeople of a customer. */
export type LinkedTask = {
  readonly assignedTaskId: Id;
  readonly projectName: string;
  readonly assignedTaskName: string;
};

/** The facts of a planned visit. */
type Plan = {
  readonly source?: VisitSource;
  readonly source_obj_id?: Id;
  readonly report_level_desc?: readonly string[];
  readonly course_content_desc?: string;
  readonly task_desc?: string;
  readonly event_summary?: string;
  readonly event_ostrel_type?: string;
};

type Common = Plan & {
  readonly visit_type?: VisitType;
  readonly obj_name?: string;
  readonly opp_id?: Id;
  readonly opp_stage?: string;
  readonly opp_stage_type?: string;
  readonly assigned_task_list?: readonly LinkedTask[];
  readonly sign_in_scenario?: VisitScenario;
  readonly service_content?: readonly (number | string)[];
  readonly remark?: string;
  readonly create_time?: string;
  readonly sign_in_address?: string;
  readonly sign_out_time?: string;
};

/** A visit, as the sales system keeps it. Its times are texts. */
export type VisitRecord = Common & {
  readonly id: Id;
  readonly status: CheckStatus;
  readonly crm_customer_id?: Id;
  /** The text on a planned visit's tag. */
  readonly source_desc?: string;
  readonly to_sign_in_date?: string;
  readonly sign_in_location?: VisitLocation;
  readonly sign_out_location?: VisitLocation;
};

/** The fields of a visit's form. */
export type VisitFormValues = Common & {
  readonly customer_id?: Id;
  readonly sign_out_address?: string;
  /** The place that the user has picked in place of the phone's. */
  readonly place?: VisitLocation | undefined;
};

/** The request for a check-in. */
export type SignInRequest = Pick<
  VisitFormValues,
  | 'visit_type'
  | 'obj_name'
  | 'service_content'
  | 'customer_id'
  | 'opp_id'
  | 'opp_stage'
  | 'opp_stage_type'
  | 'sign_in_scenario'
  | 'source'
  | 'source_obj_id'
> & {
  readonly remark: string;
  readonly sign_in_location: VisitLocation;
  readonly assigned_task_id_list?: readonly Id[];
};

export type SignOutRequest = Pick<VisitFormValues, 'opp_stage' | 'opp_stage_type'> & {
  readonly id: Id;
  readonly sign_out_location: VisitLocation;
  readonly remark: string;
  readonly service_content: readonly (number | string)[];
  readonly assigned_task_id_list?: readonly Id[];
};

/** "客户：晨光美妆". */
export function convertVisitObjName({visit_type, obj_name}: Pick<VisitRecord, 'visit_type' | 'obj_name'>) {
  const type = VISIT_TYPE_CONFIG.find(({value}) => value === visit_type);
  return type ? `${type.text}：${obj_name || '- -'}` : '- -';
}
