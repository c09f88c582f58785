import {CUSTOMER_STATISTICS_DIMENSION_VAL, PROJECT_CATEGORY} from '../constants';
import type {ProjectDetailInfo, ProjectIssue} from '../record';
import type {CustomerFilterValue} from './customerFilter';

/** The `quintarActivityType` of activities in which relation groups enrol. */
const FOR_RELATION_GROUPS = 2;

/** Whether the page has tabs for customers who have enrolled, and for the others. */
export function showsEnrollTabs(
  {category, customerItemType, quintarActivityType}: ProjectDetailInfo,
  enrollIssue: ProjectIssue | undefined,
  shown: Pick<CustomerFilterValue, 'customerItemType'>,
): boolean {
  const {ACCOUNT, RELATE_GROUP} = CUSTOMER_STATISTICS_DIMENSION_VAL;
  return (
    (!!enrollIssue && customerItemType === ACCOUNT) ||
    (category === PROJECT_CATEGORY.STIMULATE &&
      quintarActivityType === FOR_RELATION_GROUPS &&
      shown.customerItemType === RELATE_GROUP)
  );
}
