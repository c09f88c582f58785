import type {PlanRecord} from '../../api/plans';
import {formatRatioRenderer, type Metric, writeCount} from '../../figures';

export const metrics: readonly Metric<PlanRecord>[] = [
  {key: 'cost', label: '消耗'},
  {key: 'convertCnt', label: '转化数', format: writeCount},
  {key: 'conversionCost', label: '转化成本'},
  {key: 'conversionRate', label: '转化率', format: formatRatioRenderer},
  {key: 'clickCnt', label: '点击数', format: writeCount},
  {key: 'cpc', label: '点击成本'},
  {key: 'ctr', label: '点击率', format: formatRatioRenderer},
  {key: 'showCnt', label: '展示数', format: writeCount},
  {key: 'cpm', label: 'CPM'},
];
