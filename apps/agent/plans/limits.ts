import {addExactly, isNumeric, keepDecimals, multiplyExactly, plainText} from '@library/shared/format';
import type {Value} from '../api/lists';
import type {PlanRecord} from '../api/plans';

const DEFAULT_MIN_BUDGET = 100;
const DEFAULT_MIN_CONVERSION_BUDGET = 300;
const DEFAULT_MAX_BUDGET = 1_000_000_000;
/** The least amount by which a budget can change. */
const BUDGET_DIFF_THRESHOLD = 100;
const DEFAULT_BID_INTERVAL = [0.1, 10_000] as const;

const CONVERSION_PRICING_TYPES = ['oCPC', 'CPA', 'OCPM'];
const TOTAL_BUDGET = '1';

/** `undefined` for a value that is no finite number. */
function finite(value: Value): number | undefined {
  const number = isNumeric(value) ? Number(value) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}

/** The least budget after today's cost: a little more than that. */
export function getDefaultBudgetFromCost(cost: Value): number {
  const spent = finite(cost);
  return spent === undefined ? DEFAULT_MIN_BUDGET : keepDecimals(multiplyExactly(spent, 1.05), 2, 'nearest');
}

/** The smallest budget that is allowed for all of the plans. */
export const getMinValidBudgetFromAds = (plans: readonly PlanRecord[]): number =>
  Math.max(
    DEFAULT_MIN_BUDGET,
    ...plans.flatMap(({pricing = '', budgetMode, budgetStartTime, cost}) => [
      CONVERSION_PRICING_TYPES.includes(pricing) ? DEFAULT_MIN_CONVERSION_BUDGET : 0,
      // The budget of a whole plan has to last for its days.
      String(budgetMode) === TOTAL_BUDGET ? 100 * (finite(budgetStartTime) ?? 0) : 0,
      getDefaultBudgetFromCost(cost),
    ]),
  );

type Interval = readonly [lowest: number, highest: number];

const bidIntervals = new Map<string | undefined, Interval>([
  ['CPM', [4, 100]],
  ['CPC', [0.2, 100]],
  ['CPA', [1, 1500]],
]);

export const getBidInterval = (pricing?: string): Interval =>
  bidIntervals.get(pricing) ?? DEFAULT_BID_INTERVAL;

/** A bid can't be above the budget. */
export function getValidBidInterval(plans: readonly PlanRecord[] = []): Interval {
  const [lowest, highest] = getBidInterval(plans[0]?.pricing);
  return [lowest, Math.min(highest, ...plans.map(({budget}) => finite(budget) ?? Infinity))];
}

/** The typed or pasted amount: digits with at most one point, maybe in groups. An empty field is 0. */
export function readAmount(text: string): number {
  const digits = text.replace(/[,\s]/g, '');
  return /^(\d+\.?\d*|\.\d+)?$/.test(digits) ? Number(digits) : Number.NaN;
}

const atLeast = (lowest: number) => `请输入不小于 ${plainText(lowest)} 的金额`;

/** Why the plan can't have this budget; empty if it can. */
export function budgetFault(budget: number, plan: PlanRecord): string {
  if (!Number.isFinite(budget)) return '请输入合法的数字';
  if (budget > DEFAULT_MAX_BUDGET) return `请输入小于 ${DEFAULT_MAX_BUDGET} 的金额`;
  const lowest = getMinValidBudgetFromAds([plan]);
  if (budget < lowest) return atLeast(lowest);
  const present = finite(plan.budget);
  if (present !== undefined && Math.abs(addExactly(budget, -present)) < BUDGET_DIFF_THRESHOLD) {
    return `预算修改幅度应不小于 ${BUDGET_DIFF_THRESHOLD} 元`;
  }
  return '';
}

/** Why the plan can't have this bid; empty if it can. */
export function bidFault(bid: number, plan: PlanRecord): string {
  if (!Number.isFinite(bid)) return '请输入合法的数字';
  const [lowest, highest] = getValidBidInterval([plan]);
  if (bid < lowest) return atLeast(lowest);
  return bid > highest ? `请输入不大于 ${plainText(highest)} 的金额` : '';
}
