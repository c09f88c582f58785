import {endpoint} from './client';
import type {PeriodQuery} from './consumption';
import type {List} from './endpoints';

export const ticketApi = {
  getComplaintTicket: endpoint<PeriodQuery, List<{date: string; ticketCnt?: number | null}>>(
    '/appMetrics/complaint-ticket',
    'COMPLAINT_TICKET',
  ),
  /** The part of the day's tickets: 0.1 is 10%. */
  getTicketFinishRate: endpoint<PeriodQuery, List<{date: string; finishRate?: number | null}>>(
    '/appMetrics/ticket-finish-rate',
    'COMPLAINT_TICKET_FINISH_RATIO',
  ),
};
