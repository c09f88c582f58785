import {colors} from 'vantel';
import type {CrmApprovalRecord} from '../../../api/customers';

const PENDING = '待审批';
/** Types of steps that wait for the sales management, not for a certain person. */
const ON_CALL: readonly unknown[] = [2, 3];

const isPending = ({approval_result_name}: CrmApprovalRecord) => approval_result_name === PENDING;

/** The people for whom a pending step waits. */
function waitsFor({on_call_type, pending_approval}: CrmApprovalRecord): string {
  if (ON_CALL.includes(on_call_type)) return '销管';
  const [first = '', ...others] = pending_approval ?? [];
  return others.length > 0 ? `${first}等${others.length + 1}人` : first;
}

/** The people for whom the whole report waits: those of its last pending step. */
export function pendingSummary(records: readonly CrmApprovalRecord[]): string {
  const pending = records.findLast(isPending);
  return pending ? waitsFor(pending) : '';
}

export const stepNameOf = ({approval_type_name, approval_step}: CrmApprovalRecord) =>
  approval_type_name + (approval_step ? `-${approval_step}` : '');

export function stepTimeOf(record: CrmApprovalRecord): string {
  const time = (isPending(record) ? record.start_time : record.end_time) || '--';
  const who = isPending(record) ? waitsFor(record) : record.operator_name;
  if (!who) return time;
  return isPending(record) ? `${time} - 待${who}审批` : `${time} - ${who}`;
}

const resultColors: Readonly<Record<string, string>> = {
  审批通过: colors.success_6,
  [PENDING]: colors.primary_6,
  审批驳回: colors.danger_6,
};
export const resultColorOf = ({approval_result_name}: CrmApprovalRecord) =>
  (Object.hasOwn(resultColors, approval_result_name) && resultColors[approval_result_name]) || colors.grey_11;
