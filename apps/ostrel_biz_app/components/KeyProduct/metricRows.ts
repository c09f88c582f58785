import {checkNumber, formatThousands} from '@library/shared/format';
import type {ProductIndicator, SendProductIndexDetail} from '../../api/performance';
import {formatMoneyForOverall, formatPercentWithSign} from '../../kit';
import {isEcology} from '../../store/businessLines';

/** A change in percentage points, in pieces, or in percent. */
export type Change = {value: number | string | undefined; unit: 'pp' | '' | '%'};
export type MetricRow = {
  label: string;
  value: string;
  /** Stands behind the value, in brackets. */
  share?: string;
  /** The value isn't a figure, but a text that says why there is none. */
  isRemark?: boolean;
  change?: Change;
  tip?: string;
};

const ROWS = 2;

const customerCounts = {
  company: {key: 'company_count', label: '公司数', penetration: '客户渗透'},
  group: {key: 'group_count', label: '集团数', penetration: '集团渗透'},
} as const;

const percentRow = (
  label: string,
  {data = 0, chain_diff = 0}: ProductIndicator,
  tip?: string,
): MetricRow => ({
  label,
  value: formatPercentWithSign(data),
  change: {value: chain_diff, unit: 'pp'},
  tip,
});
const countRow = (label: string, {data = 0, chain_diff = 0}: ProductIndicator = {}): MetricRow => ({
  label,
  value: formatThousands(data),
  change: {value: chain_diff, unit: ''},
});
const partRow = (label: string, {data = 0, proportion = 0}: ProductIndicator = {}): MetricRow => ({
  label,
  value: formatMoneyForOverall(data),
  share: `(${formatPercentWithSign(proportion)})`,
});

function penetrationTip(product: string, isOfEcology: boolean) {
  if (product === 'sdk') return '消耗渗透率 = 改造完成后日均消耗 / 季度日均消耗目标';
  if (product === 'self_close_loop_ec_roi_2' && isOfEcology) return '消耗渗透率 = ROI2消耗/PC直播消耗';
  return undefined;
}

/** The two most important figures of a product. */
export function getProductInfoList(
  product: string,
  {items = {}}: SendProductIndexDetail,
  bizLines: readonly string[],
): readonly MetricRow[] {
  if (product === 'minigame' || product === 'playlet') {
    return [partRow('闭环', items['close_loop_cost']), partRow('非闭环', items['non_close_loop_cost'])];
  }
  const isOfEcology = isEcology(bizLines);
  const customers = customerCounts[isOfEcology ? 'company' : 'group'];
  const tip = penetrationTip(product, isOfEcology);
  const {
    cost_penetration: cost,
    self_cost_penetration: ownCost,
    self_cost_proportion: share,
    customer_penetration: reached,
    arpu,
  } = items;
  const shareTip = isOfEcology ? '消耗占比 = 本部门/上一级部门的电商ROI2消耗' : undefined;
  const candidates: readonly (MetricRow | undefined | false)[] = [
    cost
      ? percentRow('消耗渗透', cost, tip)
      : product === 'sdk' && {label: '消耗渗透', value: '目标未录入', isRemark: true, tip},
    ownCost && percentRow('消耗渗透', ownCost, tip),
    share && percentRow('消耗占比', share, shareTip),
    reached && percentRow(customers.penetration, reached),
    product === 'roi2'
      ? percentRow('主播渗透率', items['roi2_author_penetration'] ?? {})
      : countRow(customers.label, items[customers.key]),
    product === 'sdk' && countRow('包体数', items['sdk_package_count']),
    {
      label: 'ARPU',
      value: formatMoneyForOverall(arpu?.data ?? 0),
      change: {value: arpu?.chain_ratio, unit: '%'},
    },
  ];
  return candidates.filter(row => row !== undefined && row !== false).slice(0, ROWS);
}

const HIGHEST = 999;

/** A change in percent; a very large one is written as "999+%". */
export function writeRatio(ratio: number | string | undefined): string {
  if (!checkNumber(ratio)) return '--';
  const value = Number(ratio);
  if (Math.abs(value) > HIGHEST) return `${value < 0 ? '-' : ''}${HIGHEST}+%`;
  return `${value > 0 ? '+' : ''}${formatPercentWithSign(value)}`;
}
