import {Toast} from 'vantel';
import {VISIT_SCENARIO, VISIT_TYPE, type VisitFormValues, type VisitLocation, type VisitType} from './model';

/** In metres. A check-out farther away needs a remark. */
export const CHECK_OUT_DISTANCE_LIMIT = 750;
export const TOO_FAR = `当前位置超出拜访位置${CHECK_OUT_DISTANCE_LIMIT}米范围，请备注原因`;

export type Judged = {
  formValues: VisitFormValues;
  locationInfo: VisitLocation | undefined;
  isRemarkRequired?: boolean;
  /** The user belongs to the department of `CNR_DEPARTMENT_ID`, and has to say what he has helped with. */
  isCNR?: boolean;
  /** The visit has begun: only the opportunity's stage can still be chosen. */
  hasBegun?: boolean;
};

const isBlank = (text = '') => text.trim() === '';

/** Without a place nothing can be sent, and the position has to be asked for again. */
export const hasPlace = (place: VisitLocation | undefined): place is VisitLocation =>
  Boolean(place?.latitude);

function agentFault({sign_in_scenario, customer_id, obj_name}: VisitFormValues) {
  const {STOCK_AGENT, POTENTIAL_AGENT} = VISIT_SCENARIO;
  if (sign_in_scenario === STOCK_AGENT && !customer_id) return '请选择代理商';
  if (obj_name) return undefined;
  return sign_in_scenario === POTENTIAL_AGENT ? '请输入潜在代理商名称' : '请输入随访代理商 ID';
}

const {WORKSET, OPPORTUNITY, AGENT, OTHER, WORKSET_BASE_CHANNEL, AGENT_BASE_CHANNEL} = VISIT_TYPE;

/** What is missing in the fields of each visit type. */
const objectFaults: Readonly<Record<VisitType, (form: VisitFormValues) => string | false | undefined>> = {
  [WORKSET]: ({customer_id}) => !customer_id && '请选择客户',
  [OPPORTUNITY]: ({opp_id, opp_stage}) => (!opp_id && '请选择商机') || (!opp_stage && '请选择商机阶段'),
  [AGENT]: ({obj_name}) => isBlank(obj_name) && '请输入代理商名称',
  [OTHER]: ({obj_name}) => isBlank(obj_name) && '请输入拜访对象名称',
  [WORKSET_BASE_CHANNEL]: ({obj_name}) => isBlank(obj_name) && '请输入客户名称',
  [AGENT_BASE_CHANNEL]: agentFault,
};

function objectFault(form: VisitFormValues, hasBegun: boolean) {
  const {visit_type, source, opp_id, opp_stage} = form;
  // Fields that come from a plan or a record can't be filled in here.
  if (source) return undefined;
  if (hasBegun) return visit_type === OPPORTUNITY && opp_id && !opp_stage && '请选择商机阶段';
  const faultOf = objectFaults[visit_type ?? ''];
  return faultOf ? faultOf(form) : '请选择拜访类型';
}

/** The first fault that keeps a visit from being sent. */
export function visitFault({
  formValues,
  locationInfo,
  isRemarkRequired,
  isCNR,
  hasBegun = false,
}: Judged): string | undefined {
  const {service_content, remark} = formValues;
  if (!hasPlace(locationInfo)) return '暂未获取到当前定位，请确认开启定位授权，并打开GPS，重新提交';
  if (isCNR && !service_content?.length) return '请选择服务内容';
  return objectFault(formValues, hasBegun) || (isRemarkRequired && isBlank(remark) ? TOO_FAR : undefined);
}

/** Tells the user what is missing; true when the visit can be sent. */
export function validateSubmit(judged: Judged): boolean {
  const fault = visitFault(judged);
  if (fault) Toast.info(fault);
  return !fault;
}
