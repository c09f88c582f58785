/*
 * Answers the costs of e-shops by the four genres of selling, as day series or as one row for each
 * value of a dimension. Each figure comes from the same accounts, reduced to one genre by
 * channelShare before the costs are computed.
 */
import type {EShopGenre, EShopPerformance, EShopRow, List} from '../../../apps/prm_app/api';
import {type Answer, Refusal, strict} from '../../backend';
import {accountsBy} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {highestFirst} from './found';
import {figuresOf, ofCustomers} from './known';
import {costInPeriod} from './period';
import {costAccountsFor} from './scope';
import {performanceDays} from './spending';
import {rowDimensions} from './split';

/**
 * The keys are the names that channelShare takes, and their order is the order of the series. The
 * detail route spells the same four out as columns, so a new genre has to be added there too.
 */
const genres = {
  liveDirectPush: '直播直推',
  liveDrainage: '直播引流',
  shortView: '短视频',
  productCard: '商品卡',
} as const;

export const eshopRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/eshop/performance': strict(
    figuresOf('ESHOP_PERFORMANCE', ofCustomers),
    (call): EShopPerformance => {
      const accounts = costAccountsFor(call);
      // Object.entries widens the keys to plain strings, hence the cast back to the genre names.
      const list = Object.entries(genres).map(([genre, name]): EShopGenre => ({
        name,
        performanceList: performanceDays(call, channelShare(accounts, genre as keyof typeof genres)),
      }));
      return {list};
    },
  ),
  'GET /appMetrics/eshop/performance/detail': strict(
    figuresOf('ESHOP_PERFORMANCE_DETAIL', {...ofCustomers, dimension: Object.keys(rowDimensions)}),
    (call): List<EShopRow> => {
      const dimension = rowDimensions[call.query['dimension'] ?? ''];
      if (!dimension) throw new Refusal(400, '维度不存在');
      const list = accountsBy(dimension, costAccountsFor(call)).map(({name, accounts}): EShopRow => ({
        dimensionName: name,
        liveDirectPushCost: costInPeriod(call, channelShare(accounts, 'liveDirectPush')),
        liveDrainageCost: costInPeriod(call, channelShare(accounts, 'liveDrainage')),
        shortViewCost: costInPeriod(call, channelShare(accounts, 'shortView')),
        productCardCost: costInPeriod(call, channelShare(accounts, 'productCard')),
      }));
      // The order follows live direct pushes alone: a row with 10 there and nothing else comes
      // before one with 5 there and 100 in short videos.
      return {list: highestFirst(list, 'liveDirectPushCost')};
    },
  ),
};
