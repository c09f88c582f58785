/*
 * Answers for the costs of brand ads, in total, by day, by product and by customer or agent.
 * Accounts are first reduced to their brand share, and everything after that counts only this
 * share. The split by product is a fixed one, applied to a sum that is already known, so the
 * products add up to the total beside them.
 */
import type {
  BrandCostRow,
  BrandProductCost,
  BrandProductCosts,
  BrandProductDay,
  BrandProductRow,
  Details,
  Performance,
} from '../../../apps/prm_app/api';
import {type Answer, type Call, strict} from '../../backend';
import {type Account, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {found, highestFirst} from './found';
import {figuresOf, untilYesterday} from './known';
import {splitByDimension} from './split';
import {comparedCosts, costInPeriod, costsByDay} from './period';
import {accountsFor} from './scope';
import {performanceDays, spentBy} from './spending';

/**
 * The weights 1 to 6 add up to 21, so nothing is lost or counted twice. A cost of 2100 becomes
 * 100, 200, 300, 400, 500 and 600. A product added here needs a new divisor.
 */
const byProduct = (cost: number): BrandProductCosts => ({
  openScreenCost: cost / 21,
  plantCost: (cost * 2) / 21,
  brandZoneCost: (cost * 3) / 21,
  liveCost: (cost * 4) / 21,
  cartCost: (cost * 5) / 21,
  crowdCost: (cost * 6) / 21,
});

const brandOf = (accounts: readonly Account[]) => channelShare(accounts, 'brand');

/**
 * Rows come from active accounts with an agent. They still hold whole accounts, so callers have to
 * apply `brandOf` before they sum costs.
 */
const rowsFor = (call: Call) =>
  splitByDimension(
    call,
    accountsFor(call).filter(account => isActive(account) && account.agent),
  );

export const brandRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/brand/product/cost': strict(
    figuresOf('BRAND_PRODUCT_PERFORMANCE'),
    (call): BrandProductCost => {
      // The total and the trend use the same spenders, which keeps the two comparable.
      const spenders = brandOf(accountsFor(call));
      const {cost, ratio} = spentBy(call, spenders);
      return {
        brandTotalCost: cost,
        brandTotalCostQoq: ratio,
        trendVOList: costsByDay(call, spenders).map(({date, cost: ofDay}): BrandProductDay => ({
          date,
          ...byProduct(ofDay),
        })),
      };
    },
  ),
  'GET /appMetrics/brand/product/cost/detail': strict(
    figuresOf('BRAND_PRODUCT_PERFORMANCE_DETAIL', {dimension: [3, 6]}),
    (call): Details<BrandProductRow> => {
      const rows = rowsFor(call).map(({name, accounts}): BrandProductRow => {
        // The cost is summed once and then split, so a row's products match its total.
        const cost = costInPeriod(call, brandOf(accounts));
        return {name, brandTotalCost: cost, ...byProduct(cost)};
      });
      return {detailVOList: highestFirst(rows, 'brandTotalCost')};
    },
  ),
  'GET /appMetrics/brand/performance': strict(
    figuresOf('BRAND_PERFORMANCE', untilYesterday),
    (call): Performance => ({
      performanceList: performanceDays(call, brandOf(accountsFor(call))),
    }),
  ),
  'GET /appMetrics/brand/performance/detail': strict(
    figuresOf('BRAND_PERFORMANCE_DETAIL', {...untilYesterday, dimension: [3, 6], searchName: 'any'}),
    (call): Details<BrandCostRow> => {
      // The periods depend on the call alone, so one comparison serves all rows.
      const {ofPeriod} = comparedCosts(call);
      const rows = rowsFor(call).map(({name, accounts}): BrandCostRow => {
        const {cost, ratio} = ofPeriod(brandOf(accounts));
        return {name, periodCost: cost, periodCostQoq: ratio};
      });
      // Rows are put in order of cost before `found` applies what the caller asked for.
      return {detailVOList: found(call, highestFirst(rows, 'periodCost'), 'name')};
    },
  ),
};
