/*
 * Answers consumption by industry, on the first or the second level: day series, comparisons, a
 * table against the market and a sorted list of industries. The ids arrive as JSON text in the
 * query and are parsed by idsIn. The series and the table get their rows from industriesFor, which
 * groups, filters and sorts the accounts, so both show the same industries in the same order. The
 * comparison filters accounts with isIn instead, because comparedDays does its own grouping.
 */
import {listText} from '../../kinds/values';
import type {
  Comparison,
  ComparisonSeries,
  industryApi,
  IndustryPerformance,
  IndustryRow,
} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {isAmong} from '../../cut';
import {industry, secondIndustry} from '../../kinds/channel';
import {type Account, accountsBy, type AccountSet, isActive} from '../../world/accounts';
import {accountsFor} from './scope';
import {figuresOf, levels, ownDays} from './known';
import {costInPeriod} from './period';
import {comparedDays, marketRatio, performanceDays, performanceOf, spentBy} from './spending';

const industryIds = {
  firstIndustryIds: listText(industry),
  secondIndustryIds: listText(secondIndustry()),
};

/**
 * Uses || and not ??, because an empty text would make JSON.parse throw just as a missing one
 * would; both become an empty list.
 */
const idsIn = (text: string | undefined): unknown => JSON.parse(text || '[]');

const costOf = (call: Call, {accounts}: AccountSet) => costInPeriod(call, accounts);

/** The accounts of each industry, of the first or second level, that the caller names. The highest costs come first. */
function industriesFor(call: Call) {
  // The second level wins when both fields are filled: the accounts are then grouped by second
  // industry and the first ids are not looked at. The first industry is read from the first
  // account of each set, and stays undefined if that account has no company.
  const {firstIndustryIds, secondIndustryIds} = call.query;
  const wanted = idsIn(secondIndustryIds || firstIndustryIds);
  return accountsBy(secondIndustryIds ? 'secondIndustry' : 'industry', accountsFor(call).filter(isActive))
    .filter(({id}) => isAmong(wanted, id))
    .toSorted((one, other) => costOf(call, other) - costOf(call, one))
    .map(set => ({
      first: set.accounts[0]?.company?.industry,
      second: secondIndustryIds ? set : undefined,
      accounts: set.accounts,
    }));
}

/**
 * Takes the call first and returns a test for filter. Here both levels have to match, unlike in
 * industriesFor, where the second replaces the first.
 */
const isIn =
  ({query}: Call) =>
  ({company}: Account) =>
    isAmong(idsIn(query['firstIndustryIds']), company?.industry.code) &&
    isAmong(idsIn(query['secondIndustryIds']), company?.secondIndustry);

export const industryRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/industry/performance': strict(
    figuresOf('INDUSTRY_PERFORMANCE', industryIds),
    (call): AnswerTo<typeof industryApi.getIndustryPerformance> => ({
      performanceList: industriesFor(call).map(({first, second, accounts}): IndustryPerformance => ({
        firstIndustryId: first?.code,
        secondIndustryId: second && Number(second.id),
        performanceList: performanceDays(call, accounts),
      })),
    }),
  ),
  'GET /appMetrics/industry/performance/comparison': strict(
    figuresOf('INDUSTRY_PERFORMANCE_COMPARISON', {...industryIds, ...levels}),
    (call): Comparison => ({
      performanceList: comparedDays(call, accounts => accounts.filter(isIn(call))).map(
        ({name, ...series}): ComparisonSeries => ({...series, departmentName: name}),
      ),
    }),
  ),
  'GET /appMetrics/industry/performance/table': strict(
    figuresOf('INDUSTRY_PERFORMANCE_TABLE', industryIds),
    (call): AnswerTo<typeof industryApi.getIndustryPerformanceTable> => {
      // Fetched once outside the loop, as each row is measured against the same market.
      const ofMarket = marketRatio(call);
      return {
        performanceList: industriesFor(call).map(({first, second, accounts}): IndustryRow => {
          // Kept in a variable because the row needs it three times: for the common figures, for
          // yesterday's ratio and for the distance to the market.
          const spent = spentBy(call, accounts);
          return {
            firstIndustryName: first?.name,
            secondIndustryName: second?.name,
            ...performanceOf(spent),
            yesPerformanceRatio: spent.yesterdayRatio,
            largeCapPerformanceAvgRatio: ofMarket,
            largeCapPerformanceAvgRatioName: '大盘日均环比',
            largeCapPerformanceDiffCost: spent.averageRatio - ofMarket,
            largeCapPerformanceDiffCostName: '与大盘差值',
          };
        }),
      };
    },
  ),
  'GET /appMetrics/sorted/industry': strict(
    figuresOf('PERFORMANCE_SORTED_INDUSTRY', {...ownDays, firstIndustryId: industry}),
    (call): AnswerTo<typeof industryApi.getSortedIndustry> => {
      // This one field sets both filter and level: with an industry the answer lists the second
      // industries inside it, without one the first-level industries.
      const {firstIndustryId} = call.query;
      const accounts = accountsFor(call).filter(
        account => isActive(account) && isAmong(firstIndustryId, account.company?.industry.code),
      );
      // The costs serve for sorting alone and are not sent, so the order of the list is all that
      // tells which industry spends more.
      return {
        dataList: accountsBy(firstIndustryId ? 'secondIndustry' : 'industry', accounts)
          .toSorted((one, other) => costOf(call, other) - costOf(call, one))
          .map(({id, name}) => ({industryId: Number(id), industryName: name})),
      };
    },
  ),
};
