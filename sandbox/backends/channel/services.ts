import type {FinishedDay, List, OwnCostDay, selfOperationApi, TicketDay} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, Refusal, strict} from '../../backend';
import {isActive} from '../../world/accounts';
import {figuresOf} from './known';
import {costsByDay} from './period';
import {accountsFor, runBy} from './scope';

/** The lines of business as parts of all costs. */
const businessLines: Readonly<Record<string, number>> = {AD: 0.6, ESHOP: 0.2};

/** The part that comes in by itself, of the costs that agents don't run. */
const INCOMING = 0.4;

/** There is a complaint for each so many yuan of cost. */
const COST_OF_A_TICKET = 500_000;
/** The settled parts of the newest tickets: yesterday's and those of the day before. */
const settledOf = [0.5, 0.8];

const ticketsByDay = (call: Call) =>
  costsByDay(call, accountsFor(call)).map(({date, cost}): TicketDay => ({
    date,
    ticketCnt: Math.round(cost / COST_OF_A_TICKET),
  }));

export const serviceRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/performance/own': strict(
    figuresOf('PERFORMANCE_OWN', {bizLine: Object.keys(businessLines)}),
    (call): AnswerTo<typeof selfOperationApi.getPerformanceOwn> => {
      const share = businessLines[call.query['bizLine'] ?? ''];
      if (!share) throw new Refusal(400, '业务线不存在');
      const accounts = accountsFor(call).filter(isActive);
      const own = costsByDay(call, runBy({...call, query: {selfOp: '1'}}, accounts));
      return {
        performanceList: costsByDay(call, accounts).map(({date, cost}, at): OwnCostDay => {
          const [total, self] = [cost * share, (own[at]?.cost ?? 0) * share];
          const incoming = (total - self) * INCOMING;
          return {
            date,
            selfPerformanceCost: self,
            inPerformanceCost: incoming,
            outPerformanceCost: total - self - incoming,
            selfPerformanceCostRate: total > 0 ? self / total : 0,
            inPerformanceCostRate: total > 0 ? incoming / total : 0,
          };
        }),
      };
    },
  ),
  'GET /appMetrics/complaint-ticket': strict(figuresOf('COMPLAINT_TICKET'), (call): List<TicketDay> => ({
    list: ticketsByDay(call),
  })),
  'GET /appMetrics/ticket-finish-rate': strict(
    figuresOf('COMPLAINT_TICKET_FINISH_RATIO'),
    (call): List<FinishedDay> => ({
      list: ticketsByDay(call)
        .toReversed()
        .map(({date}, at): FinishedDay => ({date, finishRate: settledOf[at] ?? 1}))
        .toReversed(),
    }),
  ),
};
