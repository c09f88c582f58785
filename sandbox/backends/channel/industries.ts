import {listText} from '../../kinds/values';
import {type Answer, type Call, strict} from '../../backend';
import {isAmong} from '../../cut';
import {industry, secondIndustry} from '../../kinds/channel';
import {type Account, accountsBy, type AccountSet, isActive} from '../../world/accounts';
import {accountsFor} from './scope';
import {figuresOf, levels, ownDays} from './known';
import {besideMarket, comparedDays, performanceDays, performanceOf, spentBy} from './spending';

const industryIds = {
  firstIndustryIds: listText(industry),
  secondIndustryIds: listText(secondIndustry()),
};

const idsIn = (text: string | undefined): unknown => JSON.parse(text || '[]');

/** The accounts of each industry, of the first or second level, that the caller names. The highest costs come first. */
function industriesFor(call: Call) {
  const {firstIndustryIds, secondIndustryIds} = call.query;
  const accounts = accountsFor(call).filter(isActive);
  const costOf = (set: AccountSet) => spentBy(call, set.accounts).cost;
  const wanted = (sets: readonly AccountSet[], ids: string | undefined) =>
    sets.filter(({id}) => isAmong(idsIn(ids), id)).toSorted((one, other) => costOf(other) - costOf(one));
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
  ({query}: Call) =>
  ({company}: Account) =>
    isAmong(idsIn(query['firstIndustryIds']), company?.industry.code) &&
    isAmong(idsIn(query['secondIndustryIds']), company?.secondIndustry);

const byCost = (one: {performanceCost: number}, other: {performanceCost: number}) =>
  other.performanceCost - one.performanceCost;

export const industryRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/industry/performance': strict(figuresOf('INDUSTRY_PERFORMANCE', industryIds), call => ({
    performanceList: industriesFor(call).map(({ids, accounts}) => ({
      ...ids,
      performanceList: performanceDays(call, accounts),
    })),
  })),
  'GET /appMetrics/industry/performance/comparison': strict(
    figuresOf('INDUSTRY_PERFORMANCE_COMPARISON', {...industryIds, ...levels}),
    call => ({
      performanceList: comparedDays(call, accounts => accounts.filter(isIn(call))).map(
        ({name, ...series}) => ({...series, departmentName: name}),
      ),
    }),
  ),
  'GET /appMetrics/industry/performance/table': strict(
    figuresOf('INDUSTRY_PERFORMANCE_TABLE', industryIds),
    call => ({
      performanceList: industriesFor(call).map(({names, accounts}) => {
        const figures = performanceOf(call, accounts);
        return {
          ...names,
          ...figures,
          ...besideMarket(call, figures.performanceAvgRatio, [
            'largeCapPerformanceAvgRatio',
            'largeCapPerformanceDiffCost',
          ]),
        };
      }),
    }),
  ),
  'GET /appMetrics/sorted/industry': strict(
    figuresOf('PERFORMANCE_SORTED_INDUSTRY', {...ownDays, firstIndustryId: industry}),
    call => {
      const {firstIndustryId} = call.query;
      const accounts = accountsFor(call).filter(
        account => isActive(account) && isAmong(firstIndustryId, account.company?.industry.code),
      );
      return {
        dataList: accountsBy(firstIndustryId ? 'secondIndustry' : 'industry', accounts)
          .map(({id, name, accounts: among}) => ({id, name, performanceCost: spentBy(call, among).cost}))
          .toSorted(byCost)
          .map(({id, name}) => ({industryId: id, industryName: name})),
      };
    },
  ),
};
