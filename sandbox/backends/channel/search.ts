/*
 * Answers the requests for search costs, in total, by day, against other departments and in
 * tables. Accounts with an agent are picked first, then `channelShare` turns them into the
 * spenders of one kind of search, and `spentBy` or the daily helpers add up their costs. Both
 * detail tables come from `detail`, which settles the rows and their order and leaves the columns
 * to a callback.
 */
import type {
  Comparison,
  Details,
  MarketRow,
  Performance,
  searchApi,
  SearchDay,
  SearchRow,
} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {type Account, type AccountSet, accountsIn, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {costsAt} from '../../world/costs';
import {daysOf} from '../../world/dates';
import {belowRow, figuresOf, levels, ofCustomers} from './known';
import {splitByDimension} from './split';
import {periodFor} from './period';
import {amongAsked, costAccountsFor, runBy} from './scope';
import {comparedDays, performanceDays, performanceOf, spentBy} from './spending';

/** The part of the AD search's costs that goes to ads of the second generation. */
const SECOND_GENERATION = 0.25;

const adSearch = (accounts: readonly Account[]) => channelShare(accounts, 'adSearch');
const merrinSearch = (accounts: readonly Account[]) => channelShare(accounts, 'merrinSearch');
/**
 * Joins both shares into one list, so that `spentBy` works out one ratio over the whole; the
 * ratios of the two parts could not simply be added.
 */
const allSearch = (accounts: readonly Account[]) => [...adSearch(accounts), ...merrinSearch(accounts)];

/** The channel's accounts within the caller's filters. */
const filtered = (call: Call, accounts: readonly Account[]) =>
  amongAsked(call, accounts).filter(({agent}) => agent);

/**
 * The caller's own accounts, for the routes that don't look beyond the scope. The comparison and
 * the market figure pass other accounts to `filtered` instead.
 */
const searchersFor = (call: Call) => filtered(call, costAccountsFor(call));

/**
 * Takes the row builder first and gives back the route's handler. Inactive accounts go before the
 * split, and sets left empty go after it, since a department can lose all its accounts to the
 * filters. The `total` exists only for sorting, highest first, and the row builders don't pass it
 * on. It covers both kinds of search, so both tables list their rows by the same measure.
 */
const detail =
  (rowOf: (call: Call, set: AccountSet) => SearchRow) =>
  (call: Call): Details<SearchRow> => ({
    detailVOList: splitByDimension(call, searchersFor(call).filter(isActive))
      .filter(({accounts}) => accounts.length > 0)
      .map(set => ({...set, total: spentBy(call, allSearch(set.accounts)).cost}))
      .toSorted((one, other) => other.total - one.total)
      .map(set => rowOf(call, set)),
  });

/**
 * The numbers are the keys of `dimensions` in the split module: 2 department, 3 customer, 4 owner,
 * 5 agent group, 6 agent. A new dimension has to be added in both places.
 */
const rowFields = {
  ...ofCustomers,
  dimension: [2, 3, 4, 5, 6],
  ...belowRow,
};

export const searchRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/search-ads': strict(
    figuresOf('SEARCH_ADS', ofCustomers),
    (call): AnswerTo<typeof searchApi.getSearchAds> => {
      const costs = costsAt(call.world.now());
      // Read once for all days. If no account is left, the rate of each day is null rather than
      // the fixed share, as there is nothing to take a share of.
      const accounts = searchersFor(call);
      return {
        searchAdsCostVOS: daysOf(periodFor(call)).map((date): SearchDay => ({
          date,
          adSearchCost: costs.ofDay(adSearch(accounts), date),
          merrinSearchCost: costs.ofDay(merrinSearch(accounts), date),
          ad2SearchCostRate: accounts.length > 0 ? SECOND_GENERATION : null,
        })),
      };
    },
  ),
  'GET /appMetrics/search/performance': strict(
    figuresOf('SEARCH_PERFORMANCE', ofCustomers),
    (call): Performance => ({
      performanceList: performanceDays(call, allSearch(searchersFor(call))),
    }),
  ),
  'GET /appMetrics/search/performance/comparison': strict(
    figuresOf('SEARCH_PERFORMANCE_COMPARISON', {...ofCustomers, ...levels}),
    (call): Comparison => ({
      performanceList: comparedDays(call, accounts => allSearch(filtered(call, runBy(call, accounts)))),
    }),
  ),
  'GET /appMetrics/search/performance/table': strict(
    figuresOf('SEARCH_PERFORMANCE_TABLE', ofCustomers),
    (call): MarketRow => {
      const own = spentBy(call, allSearch(searchersFor(call)));
      // Starts from `accountsIn({})` instead of the caller's scope but passes the same filters, so
      // that both sides of the comparison are chosen alike. The difference below is a plain
      // subtraction of fractions: 0.08 against a market of 0.05 gives 0.03.
      const market = spentBy(call, allSearch(filtered(call, runBy(call, accountsIn({})))));
      return {
        ...performanceOf(own),
        yesPerformanceCostRate: own.yesterdayRatio,
        largeCapPerformanceAvgRatio: market.averageRatio,
        largeCapPerformanceAvgRatioName: '大盘日均环比',
        largeCapPerformanceDiffAvgRatio: own.averageRatio - market.averageRatio,
        largeCapPerformanceDiffAvgRatioName: '与大盘差值',
      };
    },
  ),
  'GET /appMetrics/search/performance/detail': strict(
    figuresOf('SEARCH_PERFORMANCE_DETAIL', rowFields),
    detail((call, {id, name, accounts}): SearchRow => {
      const all = spentBy(call, allSearch(accounts));
      return {
        id,
        name,
        performanceCost: all.cost,
        performanceCostQoq: all.ratio,
        yesPerformanceCost: all.yesterday,
        yesPerformanceCostQoq: all.yesterdayRatio,
      };
    }),
  ),
  'GET /appMetrics/search/analyse/detail': strict(
    figuresOf('SEARCH_ANALYSE_DETAIL', rowFields),
    detail((call, {id, name, accounts}): SearchRow => {
      // Each kind is measured by itself and so has its own ratios, while the order of the rows
      // still follows the sum of both.
      const ad = spentBy(call, adSearch(accounts));
      const merrin = spentBy(call, merrinSearch(accounts));
      return {
        id,
        name,
        adSearchCost: ad.cost,
        adSearchCostQoq: ad.ratio,
        adYesSearchCost: ad.yesterday,
        adYesSearchCostQoq: ad.yesterdayRatio,
        eshopSearchCost: merrin.cost,
        eshopSearchCostQoq: merrin.ratio,
        eshopYesSearchCost: merrin.yesterday,
        eshopYesSearchCostQoq: merrin.yesterdayRatio,
        ad2SearchCostRate: SECOND_GENERATION,
      };
    }),
  ),
};
