/*
 * Binds two requests about complaint tickets to their paths: the number of each day and the rate
 * finished. Both take the same period query and answer with a list of days.
 */
import {endpoint} from './client';
import type {PeriodQuery} from './consumption';
import type {List} from './endpoints';

export type TicketDay = {date: string; ticketCnt?: number | null};
/** The part of the day's tickets that is done: 0.1 is 10%. */
export type FinishedDay = {date: string; finishRate?: number | null};

export const ticketApi = {
  getComplaintTicket: endpoint<PeriodQuery, List<TicketDay>>(
    '/appMetrics/complaint-ticket',
    'COMPLAINT_TICKET',
  ),
  getTicketFinishRate: endpoint<PeriodQuery, List<FinishedDay>>(
    '/appMetrics/ticket-finish-rate',
    'COMPLAINT_TICKET_FINISH_RATIO',
  ),
};
