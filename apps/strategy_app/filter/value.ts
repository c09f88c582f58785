import type {EnumLists, SystemEnumItem} from '@library/shared/enums';
import {listOf} from '@library/shared/http';
import {useState} from 'react';
import type {StrategyFilter} from '../api/strategies';
import {useApp} from '../start/startUp';

type Code = number | string;
type Codes = readonly Code[];

export type SortField = 'comprehensive' | 'updateTime';

/** The filters by customers that a strategy fits. */
export const customerGroups = [
  {label: '客户类型', key: 'customerType', enumType: 'strategyCustomerType'},
  {label: '营销场景', key: 'marketingScenario', enumType: 'strategyMarketingScenario'},
  {label: '选品类型', key: 'productType', enumType: 'strategyProductType'},
  {label: '客户层级', key: 'customerLevel', enumType: 'strategyCustomerLevel'},
  {label: '商家类型', key: 'merchantType', enumType: 'strategyMerchantType'},
  {label: '开户类型', key: 'openType', enumType: 'strategyOpenType'},
] as const satisfies readonly {label: string; key: keyof StrategyFilter; enumType: string}[];

export type CustomerGroup = (typeof customerGroups)[number]['key'];
type FilterKey =
  | CustomerGroup
  | keyof Pick<StrategyFilter, 'secondIndustry' | 'categoryList' | 'operationTag' | 'strategyType'>;

/** The filters and the order of a list of strategies. */
export type StrategyFilterValue = {readonly [Key in FilterKey]?: Codes} & {readonly sortField?: SortField};

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

type PageScope = {firstIndustry?: Code | undefined; topicId?: Code | undefined};

/** The filters as fields of a request. */
export function convertFetchParams({sortField, firstIndustry, ...value}: StrategyFilterValue & PageScope): {
  filter: StrategyFilter;
  orderBy?: {order: 2; orderByField: string};
} {
  const filter = {...value, firstIndustry: isEmpty(firstIndustry) ? [] : [firstIndustry]};
  return {
    filter: Object.fromEntries(Object.entries(filter).filter(([, one]) => !isEmpty(one))),
    ...(sortField && {orderBy: {order: 2, orderByField: sortField}}),
  };
}

/** The codes of all leaves below the node with this code; without a code, all leaves. */
export function getCategoryByCode(
  nodes: readonly SystemEnumItem[] | null | undefined,
  code?: unknown,
): Code[] {
  return listOf<SystemEnumItem>(nodes).flatMap(node => {
    const isMeant = code === undefined || node.code === code;
    if (node.children?.length) return getCategoryByCode(node.children, isMeant ? undefined : code);
    return isMeant ? [node.code] : [];
  });
}

/** Links write codes as texts, and lists of them as JSON. */
export function readCodes(given: unknown): Codes {
  let value = given;
  try {
    if (typeof given === 'string') value = JSON.parse(given);
  } catch {
    // The code itself is a text.
  }
  return [value]
    .flat()
    .filter((code): code is Code => typeof code === 'number' || (typeof code === 'string' && code !== ''))
    .map(code => (Number.isNaN(Number(code)) ? code : Number(code)));
}

const plainKeys: readonly FilterKey[] = [
  ...customerGroups.map(({key}) => key),
  'secondIndustry',
  'operationTag',
  'strategyType',
];

export function startValue(params: object, enumMap: EnumLists): StrategyFilterValue {
  const given = params as Readonly<Record<string, unknown>>;
  const categories = readCodes(given['categoryList']).flatMap(code =>
    getCategoryByCode(enumMap['strategyCategory'], code),
  );
  const others = plainKeys.flatMap(key => (given[key] === undefined ? [] : [[key, readCodes(given[key])]]));
  return {
    sortField: 'comprehensive',
    ...Object.fromEntries(others),
    ...(categories.length > 0 && {categoryList: [...new Set(categories)]}),
  };
}

/** The filter of a page, which begins with the page's parameters. The page's frame has loaded the enumerations. */
export function useStrategyFilter(params: object) {
  const {enumMap} = useApp();
  return useState(() => startValue(params, enumMap));
}
