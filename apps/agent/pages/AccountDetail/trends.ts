import type {AgentAccountRow, TrendQuery} from '../../api/accounts';
import {type Metric, writeCount} from '../../figures';
import {settings} from '../../settings';

const {agencyMetrics: metrics} = settings;

type Field = keyof AgentAccountRow & string;

/** A figure of an account whose trend can be shown. */
export type AccountTrend = {
  metric: TrendQuery['metric'];
  label: string;
  unit?: string;
  today: Field;
  period: Field;
  format?: Metric<AgentAccountRow>['format'];
};

export const costTrend: AccountTrend = {
  metric: metrics.cost,
  label: '消耗',
  unit: '元',
  today: 'todayCost',
  period: 'salesCost',
};

export const trends: readonly AccountTrend[] = [
  costTrend,
  {
    metric: metrics.convertCnt,
    label: '转化数',
    today: 'todayConvertCnt',
    period: 'salesConvertCnt',
    format: writeCount,
  },
  {
    metric: metrics.convertCost,
    label: '转化成本',
    unit: '元',
    today: 'todayCostPerConvert',
    period: 'salesConvertCost',
  },
];
