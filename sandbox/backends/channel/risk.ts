/*
 * Answers the risk routes with figures that follow from fixed rules instead of recorded events. An
 * agent's position in `agents` decides how many accounts it had closed, and the trend and the list
 * of agents both start from that number. The approval rates depend on the chosen industry and the
 * day of the week alone.
 */
import type {
  AdApprovalDay,
  ApprovalRates,
  BrokenAgent,
  ClosureDay,
  ClosureTrend,
  riskApi,
  TaskApprovalDay,
} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {accountsBy} from '../../world/accounts';
import {agents} from '../../world/agents';
import {daysOf} from '../../world/dates';
import {periodFor} from './period';
import {accountsFor} from './scope';
import {figuresOf} from './known';

/** The number of an agent's closed accounts that break none of the five worst rules. */
const HARMLESS_CLOSURES = 6;

/** The scope's agents. The first one in `agents` had one account closed in the period, the second two, and so on. */
const closuresFor = (call: Call) =>
  accountsBy('agent', accountsFor(call)).map(({id, name}) => ({
    name,
    count: agents.findIndex(agent => agent.id === id) + 1,
  }));

/**
 * The keys are also the accepted values of `gameIndustry`. Tasks get 0.02 on top, so a rate above
 * 0.98 would take them past 1.
 */
const passRates: Readonly<Record<string, number>> = {ALL: 0.9425, AD: 0.905, NON_AD: 0.96};

export const riskRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/performance/account/closure/trend': strict(
    figuresOf('ACCOUNT_CLOSURE_TREND'),
    (call): ClosureTrend => {
      // Each closure lands in the middle of its equal slice of these days: over 7 days one closure
      // falls on index 3, two on 1 and 5. The index stays below the number of days, as `at + 0.5`
      // is less than `count`.
      const days = daysOf(periodFor(call));
      // Spreads the closures of each agent over the period.
      const closed = closuresFor(call).flatMap(({count}) =>
        Array.from({length: count}, (_, at) => Math.floor(((at + 0.5) * days.length) / count)),
      );
      return {
        datePerformanceVOList: days.map((date, at): ClosureDay => ({
          date,
          closureCnt: closed.filter(day => day === at).length,
        })),
      };
    },
  ),
  'GET /appMetrics/performance/broken/agent': strict(
    figuresOf('BROKEN_AGENT', {blackClosureCnt: [true, false]}),
    (call): AnswerTo<typeof riskApi.getPerformanceBrokenAgent> => {
      // With the filter on, an agent with 8 closures shows 2, and one with 6 or fewer disappears
      // from the list.
      const harmless = call.query['blackClosureCnt'] === 'true' ? HARMLESS_CLOSURES : 0;
      return {
        companyVOList: closuresFor(call)
          .filter(({count}) => count > harmless)
          .toSorted((one, other) => other.count - one.count)
          .map(({name, count}): BrokenAgent => ({
            firstAgentCompanyName: name,
            closureCnt: count - harmless,
          })),
      };
    },
  ),
  'GET /appMetrics/performance/approval/rate': strict(
    figuresOf('APPROVAL_RATE', {gameIndustry: Object.keys(passRates)}),
    (call): ApprovalRates => {
      // Called for its check alone: it raises a Mistake when a needed department is missing. The
      // rates are the same for every scope.
      accountsFor(call);
      const rate = passRates[call.query['gameIndustry'] ?? ''] ?? 0;
      // Fewer ads pass the audit on Saturdays and Sundays.
      const days = daysOf(periodFor(call)).map(date => ({
        date,
        less: new Date(date).getUTCDay() % 6 === 0 ? 0.03 : 0,
      }));
      // For AD on a Saturday, ads pass at 0.905 - 0.03 = 0.875 and tasks at 0.905 + 0.02 - 0.015 =
      // 0.91.
      return {
        adVOList: days.map(({date, less}): AdApprovalDay => ({date, adAuditPassRate: rate - less})),
        taskVOList: days.map(({date, less}): TaskApprovalDay => ({
          date,
          taskAuditPassRate: rate + 0.02 - less / 2,
        })),
      };
    },
  ),
};
