import {CUSTOMER_STATISTICS_DIMENSION_VAL, PROJECT_CATEGORY} from '../constants';
import type {ProjectDetailInfo} from '../record';

// One of the granularities in which a project's customers can be counted.

export type GranularityOption = {readonly value: number; readonly label: string};

const {RELATE_GROUP, GROUP, COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;

export const customerItemTypeBaseCustomer: readonly GranularityOption[] = [
  {value: RELATE_GROUP, label: '关联组'},
  {value: GROUP, label: '集团粒度'},
  {value: COMPANY, label: '公司粒度'},
  {value: CUSTOMER, label: '客户粒度'},
];
export const customerItemTypeBaseAccount: readonly GranularityOption[] = [
  {value: COMPANY, label: '公司粒度'},
  {value: CUSTOMER, label: '客户粒度'},
  {value: ACCOUNT, label: '账户粒度'},
];
const ofIncentives: readonly GranularityOption[] = [
  {value: RELATE_GROUP, label: '关联组粒度'},
  ...customerItemTypeBaseAccount,
];

type Granular = Pick<ProjectDetailInfo, 'customerItemType' | 'defaultCustomerItemType'> & {
  readonly category?: number | undefined;
};

export const getCustomerItemTypeBaseCategory = (category: number | undefined): number =>
  category === PROJECT_CATEGORY.CULTIVATE ? GROUP : CUSTOMER;

/** The granularities among which the user can choose. */
export function getCustomerItemTypeEnum({
  category,
  customerItemType,
}: Granular): readonly GranularityOption[] {
  if (category === PROJECT_CATEGORY.INCENTIVE) return ofIncentives;
  return customerItemType === ACCOUNT ? customerItemTypeBaseAccount : customerItemTypeBaseCustomer;
}

/** The granularity that is shown first. */
export function getDefaultFilterCustomerItemType(project: Granular): number {
  const options = getCustomerItemTypeEnum(project);
  const wanted = project.defaultCustomerItemType || project.customerItemType;
  const found = options.find(({value}) => value === wanted) ?? options.at(-1);
  return found?.value || getCustomerItemTypeBaseCategory(project.category);
}
