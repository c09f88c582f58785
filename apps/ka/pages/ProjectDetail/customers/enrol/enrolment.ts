import {CUSTOMER_STATISTICS_DIMENSION_VAL, ISSUE_STATUS} from '../../../../projects/constants';
import type {EnrollRequest, ProjectIssue} from '../../../../projects/record';

const {COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;

const idFields: Readonly<Record<number, 'customerIds' | 'companyIds' | 'accountIds'>> = {
  [CUSTOMER]: 'customerIds',
  [COMPANY]: 'companyIds',
  [ACCOUNT]: 'accountIds',
};

/** A request has no field for the ids of other kinds of customers. */
export const canEnrol = (customerItemType: number) => idFields[customerItemType] !== undefined;

type Enrolment = {
  assignedTaskIds: readonly number[];
  selectedRowKeys: readonly (number | string)[];
  customerItemType: number;
};

export function convertEnrollReq({
  assignedTaskIds,
  selectedRowKeys,
  customerItemType,
}: Enrolment): EnrollRequest {
  const field = idFields[customerItemType];
  return {assignedTaskIds, customerItemType, ...(field && {[field]: selectedRowKeys})};
}

/** Why the task allows no enrolment, or doesn't let it be taken back; `undefined` if it does. */
export function refusalOf(task: ProjectIssue | undefined, isEnroll: boolean): string | undefined {
  if (task?.status !== ISSUE_STATUS.DOING) return '报名任务已结束';
  return isEnroll || task.canCancelEnroll ? undefined : '当前活动不可取消报名';
}

/** The same for a recommended task. */
export function choiceRefusalOf(task: ProjectIssue, isEnroll: boolean): string | undefined {
  if (task.status !== ISSUE_STATUS.DOING) return '只可选择进行中的任务';
  return isEnroll || task.canCancelEnroll ? undefined : '当前报名任务不支持取消';
}
