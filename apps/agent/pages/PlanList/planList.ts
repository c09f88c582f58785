import type {PlanQuery, PlanRecord} from '../../api/plans';
import {formatRatioRenderer, type Metric, writeCount} from '../../figures';
import {TIME_OPTIONS} from '../../filters/periods';
import type {AgencyFilters} from '../../filters/request';
import {AD_PRICING_TYPES, AD_STATUS_LIST, LANDING_TYPE_LIST, SORT_OPTION} from '../../plans/vocabulary';

const collections: AgencyFilters<keyof PlanQuery> = {
  date: {title: '日期选择', initialValue: 'TODAY', options: TIME_OPTIONS},
  sort: {title: '排序', initialValue: SORT_OPTION[0]?.value, options: SORT_OPTION},
  filter: {
    type: 'filter',
    title: '筛选',
    filterName: 'planeFilterForm',
    options: [
      {key: 'landingType', label: '推广目的', props: {multiple: true, options: LANDING_TYPE_LIST}},
      {key: 'status', label: '计划状态', props: {type: 'outline', options: AD_STATUS_LIST}},
      {key: 'pricing', label: '出价方式', props: {multiple: true, options: AD_PRICING_TYPES}},
    ],
  },
};

export const getFilterCollections = () => collections;

export const mainMetrics: readonly Metric<PlanRecord>[] = [
  {key: 'cost', label: '消耗'},
  {key: 'budget', label: '预算'},
  {key: 'bid', label: '出价'},
];

export const extraMetrics: readonly Metric<PlanRecord>[] = [
  {key: 'showCnt', label: '展示数', format: writeCount},
  {key: 'convertCnt', label: '转化数', format: writeCount},
  {key: 'conversionCost', label: '转化成本'},
  {key: 'conversionRate', label: '转化率', format: formatRatioRenderer},
  {key: 'cpm', label: 'CPM'},
  {key: 'clickCnt', label: '点击数', format: writeCount},
  {key: 'cpc', label: '点击成本'},
  {key: 'ctr', label: '点击率', format: formatRatioRenderer},
];
