import type {Id} from '@library/core/id';
import {toDate, writeDate} from '@library/shared/dates';
import {addDays, isoDay} from 'vantel/inner';
import {CUSTOMER_STATISTICS_DIMENSION_VAL, DEFAULT_TEXT, PROJECT_CATEGORY} from '../../projects/constants';
import {daysAfterSalon, periodsOf, type ProjectCustomerFilter} from '../../projects/model/customerFilter';
import type {CompanyGroups, CompanyProject} from '../../projects/record';

const {RELATE_GROUP, GROUP, COMPANY} = CUSTOMER_STATISTICS_DIMENSION_VAL;

/** A company is looked at as itself, or as all that belongs together with it. */
const granularityOf = ({defaultCustomerItemType, customerItemType}: CompanyProject): number => {
  const wanted = defaultCustomerItemType || customerItemType;
  return wanted === GROUP || wanted === RELATE_GROUP ? wanted : COMPANY;
};

/** The days of which a project's figures are; yesterday where nobody knows. */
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

/** What stands below a project's name. */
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

/** The company among the project's customers. */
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
