import type {Answer, Call} from '../../backend';
import {isAmong} from '../../cut';
import {type Account, accountsBy, type AccountSet, isActive} from '../../world/accounts';
import {accountsFor} from './scope';
import {besideMarket, comparedDays, performanceDays, performanceOf, spentBy} from './spending';

const idsIn = (text: string | undefined): unknown => JSON.parse(text || '[]');

/** The accounts of each industry that the caller names, of the first level or of the second one. */
function industriesFor(call: Call) {
  const {firstIndustryIds, secondIndustryIds} = call.query;
  const accounts = accountsFor(call).filter(isActive);
  const wanted = (sets: readonly AccountSet[], ids: string | undefined) =>
    sets.filter(({id}) => isAmong(idsIn(ids), id));
  if (!secondIndustryIds)
    return wanted(accountsBy('industry', accounts), firstIndustryIds).map(first => ({
      ids: {firstIndustryId: first.id},
      names: {firstIndustryName: first.name},
      accounts: first.accounts,
    }));
  return wanted(accountsBy('secondIndustry', accounts), secondIndustryIds).map(second => {
    const first = second.accounts[0]?.company?.industry;
    return {
      ids: {firstIndustryId: first?.code, secondIndustryId: second.id},
      names: {firstIndustryName: first?.name, secondIndustryName: second.name},
      accounts: second.accounts,
    };
  });
}

const isIn =
  (industry: string | undefined) =>
  ({company}: Account) =>
    isAmong(industry, company?.industry.code, company?.secondIndustry);

const byCost = (one: {performanceCost: number}, other: {performanceCost: number}) =>
  other.performanceCost - one.performanceCost;

export const industryRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/industry/performance': call => ({
    performanceList: industriesFor(call)
      .map(({ids, accounts}) => {
        const {cost, ratio} = spentBy(call, accounts);
        return {
          ...ids,
          performanceCost: cost,
          performanceRatio: ratio,
          performanceList: performanceDays(call, accounts),
        };
      })
      .toSorted(byCost),
  }),
  'GET /appMetrics/industry/performance/comparison': call => ({
    performanceList: comparedDays(call, accounts => accounts.filter(isIn(call.query['industryId']))).map(
      ({name, ...series}) => ({...series, departmentName: name}),
    ),
  }),
  'GET /appMetrics/industry/performance/table': call => ({
    performanceList: industriesFor(call)
      .map(({ids, names, accounts}) => {
        const figures = performanceOf(call, accounts);
        return {
          ...ids,
          ...names,
          ...figures,
          ...besideMarket(call, figures.performanceAvgRatio, [
            'largeCapPerformanceAvgRatio',
            'largeCapPerformanceDiffCost',
          ]),
        };
      })
      .toSorted(byCost),
  }),
  'GET /appMetrics/sorted/industry': call => {
    const {firstIndustryId} = call.query;
    const accounts = accountsFor(call).filter(account => isActive(account) && isIn(firstIndustryId)(account));
    return {
      dataList: accountsBy(firstIndustryId ? 'secondIndustry' : 'industry', accounts)
        .map(({id, name, accounts: among}) => ({id, name, performanceCost: spentBy(call, among).cost}))
        .toSorted(byCost)
        .map(({id, name}) => ({industryId: id, industryName: name})),
    };
  },
};
