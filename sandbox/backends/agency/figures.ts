import type {Call} from '../../backend';
import type {AgencyAccount} from '../../world/agency';
import {costsAt, type Spender} from '../../world/costs';
import type {Period} from '../../world/dates';

const CLICK = 2;
const THOUSAND_IMPRESSIONS = 50;

/** The results of advertising and their costs. A rate is missing if its divisor is 0. */
export type Figures = {
  cost: number;
  convertCnt: number;
  convertCost: number | null;
  clickCnt: number;
  clickCost: number | null;
  clickRate: number | null;
  convertRate: number | null;
  showCnt: number;
  showCost: number | null;
};

/** A customer, account or plan that advertises; `n` is the number of its customer. */
export type Advertised = {n: number; spender: Spender};

const conversionCost = (n: number) => (n % 2 === 0 ? 80 : 100);

const divide = (whole: number, by: number) => (by === 0 ? null : whole / by);
const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

const periodOf = ({beginDate, endDate}: Record<string, unknown>): Period | undefined =>
  beginDate && endDate ? {from: String(beginDate), to: String(endDate)} : undefined;

/** Reads the figures of the days that a request names; without any, those of today so far. */
export function figuresFor({world}: Pick<Call, 'world'>, fields: Record<string, unknown>) {
  const costs = costsAt(world.now());
  const period = periodOf(fields);
  const costOf = ({spender}: Advertised) =>
    period ? costs.inPeriod([spender], period) : costs.soFar([spender]).cost;

  return (all: readonly Advertised[]): Figures => {
    const each = all.map(one => ({cost: costOf(one), conversion: conversionCost(one.n)}));
    const cost = sum(each.map(one => one.cost));
    const convertCnt = sum(each.map(one => Math.round(one.cost / one.conversion)));
    const clickCnt = Math.round(cost / CLICK);
    const showCnt = Math.round((cost / THOUSAND_IMPRESSIONS) * 1000);
    return {
      cost,
      convertCnt,
      convertCost: divide(cost, convertCnt),
      clickCnt,
      clickCost: divide(cost, clickCnt),
      clickRate: divide(clickCnt, showCnt),
      convertRate: divide(convertCnt, clickCnt),
      showCnt,
      showCost: divide(cost * 1000, showCnt),
    };
  };
}

const CASH = 0.9;

/** The figures that don't depend on the days that a request names. */
export function standingOf(all: readonly AgencyAccount[]) {
  const yesterday = sum(all.map(({spender}) => spender.yesterday));
  return {yesterday, cash: yesterday * CASH, balance: sum(all.map(({balance}) => balance))};
}
