/*
 * Answers the costs of goods cards and the number of customers who use them, by day or by
 * dimension. Accounts are filtered to active ones of the asked campaign type first; then
 * channelShare takes the product card part for the costs, while customers are counted from the
 * filtered accounts themselves.
 */
import type {eCommerceApi, GoodsDay, GoodsRow} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, Refusal, strict} from '../../backend';
import {type Account, accountsBy, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {highestFirst} from './found';
import {belowRow, figuresOf, ofCustomers} from './known';
import {costInPeriod, costsByDay} from './period';
import {amongAsked, costAccountsFor} from './scope';
import {rowDimensions} from './split';

const campaigns = {campaignType: ['ADVERTISING', 'SEARCH']};

/** Each customer advertises goods in one way only: every fourth by search. */
const usesGoodsCards = ({query}: Call, {customer}: Account) =>
  (customer.id % 4 === 0) === (query['campaignType'] === 'SEARCH');

/**
 * Counts customers and not accounts: a customer with three accounts counts once.
 */
const customersOf = (accounts: readonly Account[]) => accountsBy('customer', accounts).length;

export const goodsRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/goods/performance-v2': strict(
    figuresOf('GOODS_PERFORMANCE_METRIC', {...ofCustomers, ...campaigns}),
    (call): AnswerTo<typeof eCommerceApi.getGoodsPerformance> => {
      // Keeps the customers of both campaign types, as the rate below needs them as its base.
      const all = costAccountsFor(call).filter(isActive);
      const accounts = all.filter(account => usesGoodsCards(call, account));
      // Counted once from the accounts, so every day of the series shows the same number and rate.
      // Among customers with ids 1 to 100, search has 25 and a rate of 0.25, and the other type
      // has 75. Without active accounts the rate is 0, which avoids dividing 0 by 0.
      const customers = customersOf(accounts);
      return {
        performanceList: costsByDay(call, channelShare(accounts, 'productCard')).map(
          ({date, cost}): GoodsDay => ({
            date,
            productCardCost: cost,
            productCardCustomerCnt: customers,
            productCardCustomerRate: all.length === 0 ? 0 : customers / customersOf(all),
          }),
        ),
      };
    },
  ),
  'GET /appMetrics/goods/performance/detail': strict(
    figuresOf('GOODS_PERFORMANCE_DETAIL', {
      ...ofCustomers,
      ...campaigns,
      dimension: Object.keys(rowDimensions),
      ...belowRow,
    }),
    (call): AnswerTo<typeof eCommerceApi.getGoodsPerformanceDetail> => {
      const split = rowDimensions[call.query['dimension'] ?? ''];
      if (!split) throw new Refusal(400, '维度不存在');
      // Narrowing to the asked row comes before the split, so a customer, agent or group can be
      // broken down by another dimension.
      const accounts = amongAsked(call, costAccountsFor(call)).filter(
        account => isActive(account) && usesGoodsCards(call, account),
      );
      const rows = accountsBy(split, accounts).map((row): GoodsRow => ({
        dimensionId: row.id,
        dimensionName: row.name,
        productCardCost: costInPeriod(call, channelShare(row.accounts, 'productCard')),
        productCardCustomerCnt: customersOf(row.accounts),
      }));
      return {performanceList: highestFirst(rows, 'productCardCost')};
    },
  ),
};
