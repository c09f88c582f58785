/*
 * Compares costs with the targets of a month or a quarter, for the caller's scope, for single
 * lines of business and for each department. `taskOf` does the work: it takes costs and ratios
 * from `comparedCosts` and the target from `targetOf`, and scales both amounts to a line's part.
 * `ownTask` calls it for the scope and the detail routes call it for each row, after which the
 * routes only rename or blank the figures.
 */
import type {
  Details,
  SingleTaskDay,
  SingleTrend,
  taskApi,
  TaskProgress,
  TaskRow,
  TavrinRow,
} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, Refusal, strict} from '../../backend';
import type {Account} from '../../world/accounts';
import {rootsOf} from '../../world/people';
import {targetOf} from '../../world/targets';
import {figuresOf} from './known';
import {departmentsFor} from './split';
import {comparedCosts} from './period';
import {accountsFor} from './scope';

/**
 * The keys also form the list of accepted values in `inSpan`, so a new period needs an entry here
 * and a target that `targetOf` can find for it.
 */
const spans: Readonly<Record<string, 'month' | 'quarter'>> = {THIS_MONTH: 'month', THIS_QUARTER: 'quarter'};

/**
 * Keeps six decimals of a fraction, so 1 / 3 becomes 0.333333; `Number` turns the text of
 * `toFixed` back into a number.
 */
const round = (ratio: number) => Number(ratio.toFixed(6));

/** The costs towards a department's target, or towards a line's part of it. Salespeople have no target. */
function taskOf(call: Call, department: unknown, accounts: readonly Account[], part = 1) {
  const span = spans[call.query['dateDimension'] ?? ''];
  if (!span) throw new Refusal(400, '时间维度不存在');
  const {ofPeriod, besideLastYear} = comparedCosts(call);
  const {cost, ratio} = ofPeriod(accounts);
  // Without a target both `target` and `done` become null, which keeps "no target" apart from
  // "nothing achieved".
  const target = targetOf(department, span);
  // The part scales cost and target alike and so drops out of `done` and the ratios. A cost of 300
  // against 400 with a part of 0.1 gives 30, 40 and still 0.75.
  return {
    cost: cost * part,
    target: target === undefined ? null : target * part,
    done: target === undefined ? null : round(cost / target),
    ratio: round(ratio),
    yearRatio: round(besideLastYear(accounts).ratio),
  };
}

const ownTask = (call: Call, part?: number) => {
  const {deptId, chooseSalesId} = call.query;
  // A chosen salesperson wins over a department and leaves it undefined; otherwise the first root
  // of the caller stands in for a missing `deptId`.
  const department = chooseSalesId ? undefined : (deptId ?? rootsOf(call.person)[0]);
  return taskOf(call, department, accountsFor(call), part);
};

const progressOf = ({cost, target, done, ratio, yearRatio}: ReturnType<typeof taskOf>): TaskProgress => ({
  targetPerformanceCostRate: done,
  performanceCost: cost,
  performanceTask: target,
  performanceCostMom: ratio,
  performanceCostMolm: yearRatio,
});

/**
 * The parts add up to 0.71, so the lines together don't make up all costs.
 */
const lines: Readonly<Record<string, number>> = {DEFAULT_TAB: 0.6, CORRIB: 0.06, MCN: 0.05};

function lineOf({query}: Call): number {
  const part = lines[query['performanceTaskTab'] ?? ''];
  // Compares with undefined, so that a line with a part of 0 would still be accepted.
  if (part === undefined) throw new Refusal(400, '任务类型不存在');
  return part;
}

/** The parts of all costs that go to Tavrin and to signed customers. The signed ones have no target. */
const TAVRIN = 0.1;
/**
 * A part of all costs, like `TAVRIN`, and not a part of Tavrin's costs.
 */
const SIGNED = 0.12;

/** The periods that have targets. */
const inSpan = {dateDimension: Object.keys(spans)};

export const taskRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/performance-single/task-progress': strict(
    figuresOf('PERFORMANCE_SINGLE_TASK', inSpan),
    call => progressOf(ownTask(call)),
  ),
  'GET /appMetrics/performance-single/trend': strict(
    figuresOf('PERFORMANCE_SINGLE_TREND', inSpan),
    (call): SingleTrend => {
      const {byDay, yearRatioOf} = comparedCosts(call);
      const accounts = accountsFor(call);
      return {
        singleDatePerformanceList: byDay(accounts).map(({date, amount}): SingleTaskDay => ({
          date,
          performanceCost: amount,
          performanceCostMolm: round(yearRatioOf(accounts, date)),
        })),
      };
    },
  ),
  'GET /appMetrics/performance/task': strict(
    figuresOf('PERFORMANCE_TASK', {...inSpan, performanceTaskTab: Object.keys(lines)}),
    call => progressOf(ownTask(call, lineOf(call))),
  ),
  'GET /appMetrics/performance/task/detail': strict(
    figuresOf('PERFORMANCE_TASK_DETAIL', {...inSpan, performanceTaskTab: Object.keys(lines)}),
    (call): AnswerTo<typeof taskApi.getPerformanceTaskDetail> => ({
      detailList: departmentsFor(call, accountsFor(call)).map(({id, name, accounts}): TaskRow => {
        // The row's own id picks the target, not the department of the caller's scope.
        const {cost, done, ratio} = taskOf(call, id, accounts, lineOf(call));
        return {
          departmentName: name,
          targetPerformanceCostRate: done,
          performanceCost: cost,
          performanceCostMom: ratio,
        };
      }),
    }),
  ),
  'GET /appMetrics/tavrin/performance': strict(
    figuresOf('TAVRIN_PERFORMANCE', inSpan),
    (call): AnswerTo<typeof taskApi.getTavrinPerformance> => {
      // One calculation serves both rows. With costs of 1,000 it gives 100 for Tavrin, and 100 *
      // (0.12 / 0.1) = 120 for the signed customers; the ratio holds for both, as scaling doesn't
      // change it.
      const {cost, target, done, ratio} = ownTask(call, TAVRIN);
      return {
        performanceVOList: [
          {
            taskCategory: '签单',
            performanceCost: cost * (SIGNED / TAVRIN),
            targetPerformanceCost: null,
            performanceCostQoq: ratio,
            costProgressRate: null,
          },
          {
            taskCategory: '消耗',
            performanceCost: cost,
            targetPerformanceCost: target,
            performanceCostQoq: ratio,
            costProgressRate: done,
          },
        ],
      };
    },
  ),
  'GET /appMetrics/tavrin/performance/detail': strict(
    figuresOf('TAVRIN_PERFORMANCE_DETAIL', {...inSpan, taskCategory: ['签单', '消耗']}),
    (call): Details<TavrinRow> => {
      const isSigned = call.query['taskCategory'] === '签单';
      return {
        detailVOList: departmentsFor(call, accountsFor(call)).map(({id, name, accounts}): TavrinRow => {
          // As `done` doesn't depend on the part, it has a value for signed customers too, and the
          // row has to replace it with null.
          const {cost, done} = taskOf(call, id, accounts, isSigned ? SIGNED : TAVRIN);
          return {name, costProgressRate: isSigned ? null : done, performanceCost: cost};
        }),
      };
    },
  ),
};
