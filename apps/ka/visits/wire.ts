import {withoutAbsent} from '@library/shared/http';
import {stageTypeOf} from '../app/startUp';
import {
  type SignInRequest,
  type SignOutRequest,
  VISIT_SCENARIO,
  VISIT_SOURCE,
  VISIT_TYPE,
  type VisitFormValues,
  type VisitLocation,
  type VisitRecord,
  type VisitType,
} from './model';

const {WORKSET, OPPORTUNITY, AGENT, WORKSET_BASE_CHANNEL, AGENT_BASE_CHANNEL} = VISIT_TYPE;

/** The sales system's types and their counterparts for staff who sell through agents. */
const channelTypes: Partial<Record<VisitType, VisitType>> = {
  [WORKSET]: WORKSET_BASE_CHANNEL,
  [AGENT]: AGENT_BASE_CHANNEL,
};
const storedTypes: Partial<Record<VisitType, VisitType>> = {
  [WORKSET_BASE_CHANNEL]: WORKSET,
  [AGENT_BASE_CHANNEL]: AGENT,
};
const changed = (types: Partial<Record<VisitType, VisitType>>, type: VisitType | undefined) =>
  types[type ?? ''] ?? type;

/** A visit from the sales system, without its fields that are null. */
export const visitOf = (received: VisitRecord) => withoutAbsent(received) as VisitRecord;
export const visitsOf = (received: readonly VisitRecord[] | undefined) => received?.map(visitOf);

/** The form of a visit that is planned, under way or over. */
export function formOf(record: VisitRecord, isAgentSale = false): VisitFormValues {
  const {id, status: _status, crm_customer_id, source_desc: _tag, to_sign_in_date: _day, ...facts} = record;
  const {sign_in_location, sign_out_location, ...values} = facts;
  return {
    ...values,
    visit_type: changed(isAgentSale ? channelTypes : {}, record.visit_type),
    customer_id: crm_customer_id,
    source_obj_id: record.source_obj_id ?? id,
    opp_stage: record.opp_stage ?? '',
    opp_stage_type: record.opp_stage_type ?? '',
    report_level_desc: record.report_level_desc ?? [],
    assigned_task_list: record.assigned_task_list ?? [],
    sign_in_scenario: record.sign_in_scenario ?? VISIT_SCENARIO.STOCK_AGENT,
    sign_in_address: sign_in_location?.address,
    sign_out_address: sign_out_location?.address,
  };
}

type Submitted = {formValues: VisitFormValues; locationInfo: VisitLocation};

const taskIdsOf = ({assigned_task_list = []}: VisitFormValues) =>
  assigned_task_list.map(({assignedTaskId}) => assignedTaskId);

/** The stage may have been chosen before the stage types were loaded. */
const stageOf = ({opp_stage, opp_stage_type}: VisitFormValues) => ({
  opp_stage,
  opp_stage_type: stageTypeOf(opp_stage) ?? opp_stage_type,
});

/** The fields that describe the visited object; for a planned visit the plan does. */
function objectOf(form: VisitFormValues): Partial<SignInRequest> {
  const {source, source_obj_id, customer_id, sign_in_scenario} = form;
  if (source === VISIT_SOURCE.CULTIVATE) return {source, source_obj_id};
  if (source === VISIT_SOURCE.AGENT_CALENDAR) return {visit_type: AGENT, source, source_obj_id};
  if (form.visit_type === OPPORTUNITY) {
    return {opp_id: form.opp_id, ...stageOf(form)};
  }
  if (form.visit_type === WORKSET) return {customer_id, assigned_task_id_list: taskIdsOf(form)};
  return form.visit_type === AGENT_BASE_CHANNEL ? {customer_id, sign_in_scenario} : {};
}

export const convertSignInReqParams = ({formValues, locationInfo}: Submitted): SignInRequest => ({
  visit_type: changed(storedTypes, formValues.visit_type),
  remark: formValues.remark ?? '',
  obj_name: formValues.obj_name,
  sign_in_location: locationInfo,
  ...(formValues.service_content?.length && {service_content: formValues.service_content}),
  ...objectOf(formValues),
});

export const convertSignOutReqParams = ({
  formValues,
  locationInfo,
  id,
}: Submitted & Pick<SignOutRequest, 'id'>): SignOutRequest => ({
  id,
  sign_out_location: locationInfo,
  remark: formValues.remark ?? '',
  service_content: formValues.service_content ?? [],
  ...(formValues.visit_type === OPPORTUNITY && stageOf(formValues)),
  ...(formValues.visit_type === WORKSET && {assigned_task_id_list: taskIdsOf(formValues)}),
});
