import {enumLabel} from '@library/shared/enums';
import {
  CUSTOMER_STATISTICS_DIMENSION,
  CUSTOMER_STATISTICS_DIMENSION_VAL,
  PROJECT_CATEGORY,
} from '../constants';
import type {ProjectDetailInfo} from '../record';

// One of the granularities in which a project's customers can be counted.

export type GranularityOption = {readonly value: number; readonly label: string};

const {RELATE_GROUP, GROUP, COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;

const optionsOf = (...values: readonly number[]): readonly GranularityOption[] =>
  values.map(value => ({value, label: `${enumLabel(CUSTOMER_STATISTICS_DIMENSION, value)}粒度`}));

export const customerItemTypeBaseCustomer: readonly GranularityOption[] = [
  {value: RELATE_GROUP, label: '关联组'},
  ...optionsOf(GROUP, COMPANY, CUSTOMER),
];
export const customerItemTypeBaseAccount = optionsOf(COMPANY, CUSTOMER, ACCOUNT);
const ofIncentives = optionsOf(RELATE_GROUP, COMPANY, CUSTOMER, ACCOUNT);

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
