import {type Answer, type Call, strict} from '../../backend';
import {type Account, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {found} from './found';
import {figuresOf, untilYesterday} from './known';
import {splitByDimension} from './split';
import {comparedCosts, costInPeriod, costsByDay} from './period';
import {accountsFor} from './scope';
import {performanceDays, spentBy} from './spending';

const products = ['openScreenCost', 'plantCost', 'brandZoneCost', 'liveCost', 'cartCost', 'crowdCost'];

/** Divides a cost among the products: of 21 parts the first gets one, the last six. */
const byProduct = (cost: number) =>
  Object.fromEntries(products.map((product, at) => [product, (cost * (at + 1)) / 21]));

const brandOf = (accounts: readonly Account[]) => channelShare(accounts, 'brand');

const rowsFor = (call: Call) =>
  splitByDimension(
    call,
    accountsFor(call).filter(account => isActive(account) && account.agent),
  );

export const brandRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/brand/product/cost': strict(figuresOf('BRAND_PRODUCT_PERFORMANCE'), call => {
    const spenders = brandOf(accountsFor(call));
    const {cost, ratio} = spentBy(call, spenders);
    return {
      brandTotalCost: cost,
      brandTotalCostQoq: ratio,
      trendVOList: costsByDay(call, spenders).map(day => ({date: day.date, ...byProduct(day.cost)})),
    };
  }),
  'GET /appMetrics/brand/product/cost/detail': strict(
    figuresOf('BRAND_PRODUCT_PERFORMANCE_DETAIL', {dimension: [3, 6]}),
    call => {
      const rows = rowsFor(call).map(({name, accounts}) => {
        const cost = costInPeriod(call, brandOf(accounts));
        return {name, brandTotalCost: cost, ...byProduct(cost)};
      });
      return {detailVOList: rows.toSorted((one, other) => other.brandTotalCost - one.brandTotalCost)};
    },
  ),
  'GET /appMetrics/brand/performance': strict(figuresOf('BRAND_PERFORMANCE', untilYesterday), call => ({
    performanceList: performanceDays(call, brandOf(accountsFor(call))),
  })),
  'GET /appMetrics/brand/performance/detail': strict(
    figuresOf('BRAND_PERFORMANCE_DETAIL', {...untilYesterday, dimension: [3, 6], searchName: 'any'}),
    call => {
      const {ofPeriod} = comparedCosts(call);
      const rows = rowsFor(call).map(({name, accounts}) => {
        const {cost, ratio} = ofPeriod(brandOf(accounts));
        return {name, periodCost: cost, periodCostQoq: ratio};
      });
      const ranked = rows.toSorted((one, other) => other.periodCost - one.periodCost);
      return {detailVOList: found(call, ranked, 'name')};
    },
  ),
};
