/*
 * Answers requests for the channel's consumption: totals, day series, comparisons with others, and
 * tables by category, department and other dimensions. Most handlers take their accounts from
 * accountsFor, pass them with the call to the spending or period helpers, and rename the results
 * to the fields of the API type. The figures of categories and business lines are fixed shares of
 * one total and not sums over accounts of their own. Nothing is kept between requests; the
 * constant tables are all that handlers share, and their keys and order shape the answers.
 */
import type {
  BusinessLine,
  BusinessLineDay,
  Comparison,
  DepartmentRow,
  directDeptApi,
  List,
  MarketRow,
  Performance,
  productApi,
  ProductCategory,
  ProductDetailRow,
  ProductPerformance,
} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, Refusal, strict} from '../../backend';
import {isAmong} from '../../cut';
import {inScope} from '../../kinds/channel';
import {type Account, accountsBy, type AccountSet, type Dimension, isActive} from '../../world/accounts';
import {ratioOf} from '../../world/costs';
import {daysOf} from '../../world/dates';
import {rootsOf} from '../../world/people';
import {highestFirst} from './found';
import {figuresOf, levels} from './known';
import {comparedCosts, periodFor} from './period';
import {accountsFor, amongAsked} from './scope';
import {comparedDays, marketRatio, performanceDays, performanceOf, spentBy, teamsOf} from './spending';
import {departmentsFor} from './split';

/**
 * The share of each category in all costs, and how many times that it was before. They overlap: the first ones are
 * products, the others ways to buy, and Corrib is both. Products add up to the whole, now and before, and so do ways.
 */
const categories = [
  {type: 1, name: 'AD', share: 0.6, before: 1.01},
  {type: 2, name: 'Merrin', share: 0.2, before: 0.98},
  {type: 3, name: '本地', share: 0.1, before: 0.99},
  {type: 5, name: 'Tolvane', share: 0.04, before: 1.02},
  {type: 7, name: '竞价', share: 0.7, before: 1.03},
  {type: 6, name: '品牌', share: 0.24, before: 0.92},
  {type: 4, name: 'Corrib', share: 0.06, before: 0.97},
];

/**
 * Type 1 has no entry because splitByType handles it before the lookup. A new number here also has
 * to join the type list of the detail route.
 */
const dimensions: Readonly<Record<string, Dimension>> = {
  2: 'owner',
  3: 'agentGroup',
  4: 'agent',
  5: 'customer',
};

/**
 * Type 1 goes to departmentsFor, which takes the call as well; the other types name a dimension
 * for accountsBy, so 4 splits by agent. A missing type becomes an empty string, finds no dimension
 * and ends in the refusal.
 */
function splitByType(call: Call, accounts: readonly Account[]): readonly AccountSet[] {
  const {type = ''} = call.query;
  if (type === '1') return departmentsFor(call, accounts);
  const dimension = dimensions[type];
  if (!dimension) throw new Refusal(400, '维度不存在');
  return accountsBy(dimension, accounts);
}

const ownDays = (call: Call): Performance => ({performanceList: performanceDays(call, accountsFor(call))});
/**
 * Unlike ownDays, this passes no accounts: comparedDays works out from the call whom to compare.
 * The product and department comparisons share it and differ in their card category.
 */
const othersDays = (call: Call): Comparison => ({performanceList: comparedDays(call)});

export const consumptionRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/product/performance': strict(
    figuresOf('PRODUCT_PERFORMANCE', {productCategory: ['TOTAL']}),
    (call): ProductPerformance => {
      // One set of accounts feeds both the totals and the day series, so the two describe the same
      // customers.
      const accounts = accountsFor(call);
      const {cost, yesterday, yesterdayRatio} = spentBy(call, accounts);
      return {
        totalPerformanceCost: cost,
        yesterdayPerformanceCost: yesterday,
        yesterdayPerformanceCostQoq: yesterdayRatio,
        performanceList: performanceDays(call, accounts),
      };
    },
  ),
  'GET /appMetrics/product/category/performance': strict(
    figuresOf('PRODUCT_CATEGORY_PERFORMANCE'),
    (call): AnswerTo<typeof productApi.getProductPerformanceCategory> => {
      // Two functions come back, one for the period and one for yesterday. Each result holds a
      // cost and the earlier cost that the ratios below compare it with.
      const {ofPeriod, ofYesterday} = comparedCosts(call);
      const accounts = accountsFor(call);
      const [whole, last] = [ofPeriod(accounts), ofYesterday(accounts)];
      // A whole of 1000 gives AD a cost of 600. The ratio leaves the share out, as it would stand
      // on both sides, and scales the earlier whole instead: if that was 1000 too, AD compares
      // 1000 with 1010.
      return {
        performanceList: categories.map(({type, name, share, before}): ProductCategory => ({
          type,
          typeName: name,
          performanceCost: whole.cost * share,
          performanceRatio: ratioOf(whole.cost, whole.before * before) / 100,
          yesPerformanceCost: last.cost * share,
          yesPerformanceRatio: ratioOf(last.cost, last.before * before) / 100,
        })),
      };
    },
  ),
  'GET /appMetrics/product/performance/comparison': strict(
    figuresOf('PRODUCT_PERFORMANCE_COMPARISON', levels),
    othersDays,
  ),
  'GET /appMetrics/product/performance/table': strict(
    figuresOf('PRODUCT_PERFORMANCE_TABLE'),
    (call): MarketRow => {
      const spent = spentBy(call, accountsFor(call));
      // The difference below is the row's average ratio minus this one, so 5 against a market of 3
      // gives 2, and a row behind the market gets a negative number.
      const ofMarket = marketRatio(call);
      return {
        ...performanceOf(spent),
        yesPerformanceRatio: spent.yesterdayRatio,
        largeCapPerformanceAvgRatio: ofMarket,
        largeCapPerformanceAvgRatioName: '大盘日均环比',
        largeCapPerformanceAvgDiff: spent.averageRatio - ofMarket,
        largeCapPerformanceAvgDiffName: '与大盘差值',
      };
    },
  ),
  'GET /appMetrics/product/performance/detail': strict(
    figuresOf('PRODUCT_PERFORMANCE_DETAIL', {
      type: [1, 2, 3, 4, 5],
      groupCode: inScope('agentGroup'),
      advCompanyId: inScope('customer'),
      agentCompanyId: inScope('agent'),
    }),
    (call): List<ProductDetailRow> => {
      // The accounts are narrowed before the split, so inactive ones add to no row. The group is
      // matched here by groupCode; an account without an agent hands undefined to isAmong instead
      // of throwing.
      const accounts = amongAsked(call, accountsFor(call)).filter(
        account => isActive(account) && isAmong(call.query['groupCode'], account.agent?.group),
      );
      // Each row's figures come from the accounts of its own set, called among to keep them apart
      // from the full list above.
      const list = splitByType(call, accounts).map(({id, name, accounts: among}): ProductDetailRow => {
        const {cost, ratio, yesterdayDiff, yesterdayRatio} = spentBy(call, among);
        return {
          dimensionId: id,
          dimensionName: name,
          performanceCost: cost,
          performanceRatio: ratio,
          yesPerformanceDiffCost: yesterdayDiff,
          yesPerformanceRatio: yesterdayRatio,
        };
      });
      return {list: highestFirst(list, 'performanceCost')};
    },
  ),

  'GET /appMetrics/directDept/performance': strict(
    figuresOf('DIRECT_DEPT_PERFORMANCE'),
    (call): AnswerTo<typeof directDeptApi.getDirectDeptPerformance> => {
      const {cost} = spentBy(call, accountsFor(call));
      // A person without roots still gets the business lines, but their total cost and overall
      // share stay undefined rather than 0.
      const maySeeSums = rootsOf(call.person).length > 0;
      // The business lines are the first three categories by position, AD, Merrin and 本地, so
      // reordering that table changes this answer. Their shares of 0.6, 0.2 and 0.1 add up to 0.9,
      // not to the whole.
      return {
        authPermeability: maySeeSums,
        performanceList: categories.slice(0, 3).map(({type, name, share}): BusinessLine => ({
          id: type,
          name,
          totalCost: maySeeSums ? cost * share : undefined,
          costPermeability: maySeeSums ? share : undefined,
          permeabilityList: daysOf(periodFor(call)).map((date): BusinessLineDay => ({
            date,
            costPermeability: share,
          })),
        })),
      };
    },
  ),

  'GET /appMetrics/department/performance': strict(figuresOf('DEPARTMENT_PERFORMANCE'), ownDays),
  'GET /appMetrics/department/performance/comparison': strict(
    figuresOf('DEPARTMENT_PERFORMANCE_COMPARISON', levels),
    othersDays,
  ),
  'GET /appMetrics/department/performance/table': strict(
    figuresOf('DEPARTMENT_PERFORMANCE_TABLE'),
    (call): List<DepartmentRow> => ({
      list: teamsOf(call, accounts => accounts),
    }),
  ),
};
