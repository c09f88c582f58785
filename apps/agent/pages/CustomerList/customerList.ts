import type {AgentCustomerRow, CustomerQuery} from '../../api/customers';
import {type Metric, writeCount} from '../../figures';
import {TIME_OPTIONS} from '../../filters/periods';
import type {AgencyFilters} from '../../filters/request';

const REALTIME_SORT_OPTIONS = [{value: 'advertiserCompanyTodayCost_descend', label: '消耗最高'}];

const HISTORY_SORT_OPTIONS = [
  {value: 'advertiserCompanyCost_descend', label: '消耗最高'},
  {value: 'advertiserCompanyConvertCnt_descend', label: '转化数最多'},
  {value: 'advertiserCompanyAvgConvertCnt_ascend', label: '转化成本最低'},
];

export function getFilterCollections(
  isRealTime: boolean,
): AgencyFilters<keyof CustomerQuery | keyof typeof filterNames> {
  const orders = isRealTime ? REALTIME_SORT_OPTIONS : HISTORY_SORT_OPTIONS;
  return {
    date: {title: '日期选择', initialValue: 'TODAY', options: TIME_OPTIONS},
    sort: {title: '排序', initialValue: orders[0]?.value, options: orders},
    filter: {
      type: 'filter',
      title: '筛选',
      filterName: 'customerFilterForm',
      options: [
        {
          key: 'focus',
          label: '关注状态',
          props: {
            type: 'outline',
            showUnlimit: false,
            options: [
              {label: '活跃客户', value: 'ACTIVE'},
              {label: '关注客户', value: 'ATTENTION'},
            ],
          },
        },
      ],
    },
  };
}

export const filterNames = {focus: 'optimizerAccountType'} satisfies Record<string, keyof CustomerQuery>;

type Metrics = readonly Metric<AgentCustomerRow>[];

export const getMainMetric = (isRealTime: boolean): Metrics => [
  {key: isRealTime ? 'advertiserCompanyTodayCost' : 'advertiserCompanyCost', label: '消耗'},
  {key: 'advertiserCompanyYesCost', label: '昨日消耗'},
  {key: 'advertiserCompanyYesCashCost', label: '昨日现金消耗'},
];

export const getExtraMetric = (isRealTime: boolean): Metrics => [
  {key: 'totalBalance', label: '余额'},
  {
    key: isRealTime ? 'advertiserCompanyTodayConvertCnt' : 'advertiserCompanyConvertCnt',
    label: '转化数',
    format: writeCount,
  },
  {
    key: isRealTime ? 'advertiserCompanyTodayCostPerConvert' : 'advertiserCompanyAvgConvertCnt',
    label: '转化成本',
  },
];
