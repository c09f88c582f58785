import type {Id} from '@library/core/id';
import {toDate, writeDate} from '@library/shared/dates';
import {addDays, isoDay} from 'vantel/inner';
import {CUSTOMER_STATISTICS_DIMENSION_VAL, DEFAULT_TEXT, PROJECT_CATEGORY} from '../../projects/constants';
import {daysAfterSalon, periodsOf, type ProjectCustomerFilter} from '../../projects/model/customerFilter';
import type {CompanyGroups, CompanyProject} from '../../projects/record';

const {RELATE_GROUP, GROUP, COMPANY} = CUSTOMER_STATISTICS_DIMENSION_VAL;

/** Whether a project's figures are shown for the company alone, or for the group that it belongs to. */
const granularityOf = ({defaultCustomerItemType, customerItemType}: CompanyProject): number => {
  const wanted = defaultCustomerItemType || customerItemType;
  return wanted === GROUP || wanted === RELATE_GROUP ? wanted : COMPANY;
};

/** The days that a project's figures cover; yesterday if the project has no dates. */
export function periodOf({startDate, endDate, category}: CompanyProject): readonly [string, string] {
  if (!startDate || !endDate) {
    const yesterday = isoDay(addDays(new Date(), -1));
    return [yesterday, yesterday];
  }
  const [start, end] =
    category === PROJECT_CATEGORY.CULTIVATE ? daysAfterSalon(endDate) : [startDate, endDate];
  return [writeDate(start), writeDate(end)];
}

const shortDay = (day: string) =>
  toDate(day).getFullYear() === new Date().getFullYear() ? writeDate(day, 'MM-DD') : day;

/** The facts below a project's name. */
export function factsOf(
  project: CompanyProject,
  {groupName, relatedGroupName}: CompanyGroups,
): readonly string[] {
  const granularity = granularityOf(project);
  return [
    ...(granularity === GROUP ? [`集团：${groupName || DEFAULT_TEXT}`] : []),
    ...(granularity === RELATE_GROUP ? [`关联组：${relatedGroupName || DEFAULT_TEXT}`] : []),
    `周期：${periodOf(project).map(shortDay).join('~')}`,
  ];
}

/** Finds the company, or its group, among the project's customers. */
export function companyFilter(
  project: CompanyProject,
  companyId: Id,
  {groupName, relatedGroupId}: CompanyGroups,
): ProjectCustomerFilter {
  const customerItemType = granularityOf(project);
  const shared = {projectId: project.id, customerItemType, ...periodsOf(periodOf(project))};
  if (customerItemType === GROUP && groupName) return {...shared, groupNameList: [groupName]};
  if (customerItemType === RELATE_GROUP && relatedGroupId)
    return {...shared, relationGroupIdList: [relatedGroupId]};
  return {...shared, companyIdList: [companyId]};
}
