import {CUSTOMER_STATISTICS_DIMENSION_VAL, PROJECT_CATEGORY} from '../../../../projects/constants';
import {type CustomerFilterValue, hasLevels} from '../../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import type {settings} from '../../../../settings';
import {isValidValue} from '../../../../text/values';

export type FilterContext = Pick<CustomerFilterValue, 'customerItemType' | 'category' | 'activityType'> & {
  readonly indexList: readonly Pick<ProjectIndexItem, 'indexKey'>[];
};

type NameEntry = {
  readonly key: 'customerNameList' | 'companyNameList' | 'groupNameList' | 'relationGroupNameList';
  /** The kind of customers whose names are searched. */
  readonly customerItemType: number;
  readonly entityName: string;
};
type CodeEntry = {
  readonly key: 'todayRewardProbability' | 'customerLevel';
  readonly enumType: keyof typeof settings.enumTypes;
};

export type MoreFilterEntry = (NameEntry | CodeEntry) & {
  readonly title: string;
  readonly multiple?: boolean;
  readonly visible: (context: FilterContext) => boolean;
};

const {RELATE_GROUP, GROUP, COMPANY, CUSTOMER, ACCOUNT} = CUSTOMER_STATISTICS_DIMENSION_VAL;
const {INCENTIVE} = PROJECT_CATEGORY;

const isAmong = (granularity: number, ...wanted: readonly number[]) => wanted.includes(granularity);

export const MORE_FILTER_CONFIG: readonly MoreFilterEntry[] = [
  {
    title: '今日获奖预估',
    key: 'todayRewardProbability',
    enumType: 'TODAY_REWARD_PROBABILITY',
    visible: ({indexList}) => indexList.some(({indexKey}) => indexKey === 'todayRewardProbabilityIndex'),
  },
  {
    title: '客户名称',
    key: 'customerNameList',
    customerItemType: CUSTOMER,
    entityName: '客户',
    visible: ({customerItemType, category}) =>
      category === INCENTIVE && isAmong(customerItemType, ACCOUNT, CUSTOMER),
  },
  {
    title: '客户名称',
    key: 'customerNameList',
    customerItemType: CUSTOMER,
    entityName: '客户',
    multiple: true,
    visible: ({customerItemType, category}) =>
      category !== INCENTIVE && isAmong(customerItemType, ACCOUNT, CUSTOMER, COMPANY),
  },
  {
    title: '公司名称',
    key: 'companyNameList',
    customerItemType: COMPANY,
    entityName: '公司',
    visible: ({customerItemType, category}) => category === INCENTIVE && customerItemType === COMPANY,
  },
  {
    title: '集团名称',
    key: 'groupNameList',
    customerItemType: GROUP,
    entityName: '集团',
    multiple: true,
    visible: ({customerItemType, category}) => category !== INCENTIVE && customerItemType === GROUP,
  },
  {
    title: '关联组名称',
    key: 'relationGroupNameList',
    customerItemType: RELATE_GROUP,
    entityName: '关联组',
    visible: ({customerItemType, category}) => category === INCENTIVE && customerItemType === RELATE_GROUP,
  },
  {
    title: '客户层级',
    key: 'customerLevel',
    enumType: 'CUSTOMER_LEVEL',
    multiple: true,
    visible: hasLevels,
  },
];

export const shownFilters = (context: FilterContext): readonly MoreFilterEntry[] =>
  MORE_FILTER_CONFIG.filter(({visible}) => visible(context));

export type MoreFilterValues = Partial<Pick<CustomerFilterValue, MoreFilterEntry['key']>>;

export const valuesOf = (entries: readonly MoreFilterEntry[], value: CustomerFilterValue): MoreFilterValues =>
  Object.fromEntries(entries.map(({key}) => [key, value[key]]));

export const countValid = (values: MoreFilterValues): number =>
  Object.values(values).filter(isValidValue).length;

/** Removes values of filters that the bar doesn't show any more: the user could neither see nor reset them. */
export function withShownFilters(
  value: CustomerFilterValue,
  indexList: FilterContext['indexList'],
): CustomerFilterValue {
  const hidden = MORE_FILTER_CONFIG.map(({key}) => [key, undefined]);
  return {...value, ...Object.fromEntries(hidden), ...valuesOf(shownFilters({...value, indexList}), value)};
}
