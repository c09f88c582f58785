import {type Answer, strict} from '../../backend';
import {accountsBy} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {figuresOf, ofCustomers} from './known';
import {costInPeriod, costsByDay} from './period';
import {costAccountsFor} from './scope';

const platforms = {山海商城: 0.45, 青禾优选: 0.35, 其他平台: 0.2};

export const drainageRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/drainage-e-commerce/industry': strict(
    figuresOf('DRAINAGE_E_COMMERCE_INDUSTRY', ofCustomers),
    call => {
      const accounts = costAccountsFor(call);
      const all = channelShare(accounts, 'drainage');
      return {
        totalVO: {totalCost: costInPeriod(call, all), dateVOList: costsByDay(call, all)},
        industryVOList: accountsBy('industry', accounts).map(industry => ({
          firstIndustryId: industry.id,
          firstIndustryName: industry.name,
          dateVOList: costsByDay(call, channelShare(industry.accounts, 'drainage')),
        })),
      };
    },
  ),
  'GET /appMetrics/drainage-e-commerce/platform': strict(
    figuresOf('DRAINAGE_E_COMMERCE_PLATFORM', ofCustomers),
    call => {
      const total = costInPeriod(call, channelShare(costAccountsFor(call), 'drainage'));
      return {
        totalPerformance: total,
        platformVOList: Object.entries(platforms).map(([platformName, costRate]) => ({
          platformName,
          platformCost: total * costRate,
          costRate,
        })),
      };
    },
  ),
};
