import type {AgentCustomerRow} from '../../api/customers';
import {formatRatioRenderer, type Metric, writeCount} from '../../figures';

type Field = keyof AgentCustomerRow & string;
type Row = readonly [label: string, today: Field, period: Field, format?: Metric<AgentCustomerRow>['format']];

const rows: readonly Row[] = [
  ['消耗', 'advertiserCompanyTodayCost', 'advertiserCompanyCost'],
  ['转化数', 'advertiserCompanyTodayConvertCnt', 'advertiserCompanyConvertCnt', writeCount],
  ['转化成本', 'advertiserCompanyTodayCostPerConvert', 'advertiserCompanyAvgConvertCnt'],
  ['点击数', 'advertiserCompanyTodayClickCnt', 'advertiserCompanyClickCnt', writeCount],
  ['点击成本', 'advertiserCompanyTodayCostPerClick', 'advertiserCompanyAvgClickCost'],
  ['点击率', 'advertiserCompanyTodayClickRatio', 'advertiserCompanyClickRate', formatRatioRenderer],
  ['展示数', 'advertiserCompanyTodayShowCnt', 'advertiserCompanyShowCnt', writeCount],
  ['CPM', 'advertiserCompanyTodayCostPerThousandShow', 'advertiserCompanyAvgShowCost'],
];

export const metrics = (isRealTime: boolean): readonly Metric<AgentCustomerRow>[] =>
  rows.map(([label, today, period, format]) => ({
    label,
    key: isRealTime ? today : period,
    ...(format && {format}),
  }));
