/*
 * Answers how much of the customers' costs is spent on drainage, by day for each industry and as a
 * split over platforms. Both routes start from costAccountsFor, take the drainage part with
 * channelShare and then sum it over the period or list it by day. The platform split applies fixed
 * rates to the one total.
 */
import type {
  DrainageDay,
  DrainageIndustries,
  DrainageIndustry,
  DrainagePlatform,
  DrainagePlatforms,
} from '../../../apps/prm_app/api';
import {type Answer, type Call, strict} from '../../backend';
import {type Account, accountsBy} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {figuresOf, ofCustomers} from './known';
import {costInPeriod, costsByDay} from './period';
import {costAccountsFor} from './scope';

/**
 * The rates add up to 1, so the platforms' costs add up to the total: 1000 gives 450, 350 and 200.
 * The answer lists them in the order written here.
 */
const platforms = {山海商城: 0.45, 青禾优选: 0.35, 其他平台: 0.2};

/**
 * Takes whole accounts and applies the drainage share itself. Passing accounts that channelShare
 * has already reduced would take the share twice, which is why both callers below hand over the
 * plain ones.
 */
const daysOf = (call: Call, accounts: readonly Account[]) =>
  costsByDay(call, channelShare(accounts, 'drainage')).map(({date, cost}): DrainageDay => ({date, cost}));

export const drainageRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/drainage-e-commerce/industry': strict(
    figuresOf('DRAINAGE_E_COMMERCE_INDUSTRY', ofCustomers),
    (call): DrainageIndustries => {
      const accounts = costAccountsFor(call);
      const totalCost = costInPeriod(call, channelShare(accounts, 'drainage'));
      return {
        totalVO: {totalCost, dateVOList: daysOf(call, accounts)},
        industryVOList: accountsBy('industry', accounts).map((industry): DrainageIndustry => ({
          firstIndustryId: industry.id,
          firstIndustryName: industry.name,
          dateVOList: daysOf(call, industry.accounts),
        })),
      };
    },
  ),
  'GET /appMetrics/drainage-e-commerce/platform': strict(
    figuresOf('DRAINAGE_E_COMMERCE_PLATFORM', ofCustomers),
    (call): DrainagePlatforms => {
      const total = costInPeriod(call, channelShare(costAccountsFor(call), 'drainage'));
      return {
        totalPerformance: total,
        platformVOList: Object.entries(platforms).map(([platformName, costRate]): DrainagePlatform => ({
          platformName,
          platformCost: total * costRate,
          costRate,
        })),
      };
    },
  ),
};
