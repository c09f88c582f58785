import type {AccountQuery, AgentAccountRow} from '../../api/accounts';
import {type Metric, writeCount} from '../../figures';
import {TIME_OPTIONS} from '../../filters/periods';
import type {AgencyFilters} from '../../filters/request';

const REALTIME_SORT_OPTIONS = [
  {value: 'todayCost_descend', label: '消耗最高'},
  {value: 'salesConvertCnt_descend', label: '转化数最多'},
  {value: 'todayXHourCpa_ascend', label: '转化成本最低'},
];

const HISTORY_SORT_OPTIONS = [
  {value: 'salesCost_descend', label: '消耗最高'},
  {value: 'salesConvertCnt_descend', label: '转化数最多'},
  {value: 'salesConvertCost_ascend', label: '转化成本最低'},
];

export function getFilterCollections(isRealTime: boolean): AgencyFilters<keyof AccountQuery> {
  const orders = isRealTime ? REALTIME_SORT_OPTIONS : HISTORY_SORT_OPTIONS;
  return {
    date: {title: '日期选择', initialValue: 'TODAY', options: TIME_OPTIONS},
    sort: {title: '排序', initialValue: orders[0]?.value, options: orders},
    filter: {
      type: 'filter',
      title: '筛选',
      filterName: 'accountFilterForm',
      options: [
        {
          key: 'optimizerAccountType',
          label: '关注状态',
          initialValue: 'ACTIVE',
          props: {
            type: 'outline',
            options: [
              {label: '活跃账户', value: 'ACTIVE'},
              {label: '关注账户', value: 'ATTENTION'},
            ],
          },
        },
        {
          key: 'accountSource',
          label: '账户类型',
          props: {
            type: 'outline',
            options: [
              {label: '普通广告主', value: 0},
              {label: 'Drevo广告主', value: 12},
            ],
          },
        },
      ],
    },
  };
}

type Metrics = readonly Metric<AgentAccountRow>[];

export const getMainMetric = (isRealTime: boolean): Metrics => [
  {key: isRealTime ? 'todayCost' : 'salesCost', label: '消耗'},
  {key: 'totalBalance', label: '余额'},
  {key: isRealTime ? 'todayCostPerConvert' : 'salesConvertCost', label: '转化成本'},
];

export const getExtraMetric = (isRealTime: boolean): Metrics => [
  {key: 'yesCost', label: '昨日消耗'},
  {key: 'yesCashCost', label: '昨日现金消耗'},
  {key: isRealTime ? 'todayConvertCnt' : 'salesConvertCnt', label: '转化数', format: writeCount},
];
