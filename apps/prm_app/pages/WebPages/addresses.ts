import {queryString} from '@library/common/http';
import {userInstance} from '@library/common/session';
import type {OptionValue} from '@library/shared/pickers';
import {pageUrl} from '@library/shared/web';
import {settings} from '../../settings';

type Given = OptionValue | undefined;

export type TicketParams = {
  businessLineId?: Given;
  ticketId?: Given;
  ticketTabType?: Given;
  ticketApp?: Given;
  /** A lane of the pages that isn't released yet. */
  ppeEnv?: Given;
};

// The pages have no other host, whichever back end the app talks to.
const {channelPagesHost: host} = settings.in('production');

/** No line of business and no ticket has the id 0. A link writes numbers as texts. */
const idOf = (value: Given) => (value && value !== '0' ? value : undefined);

export const courseAddress = (courseId: Given) =>
  pageUrl({host, path: '/apps/prm/backend/appMetrics/redirect/course', query: {courseId}});

/** One ticket, if it is named whole, or the list. It tells who the user is and belongs into no log. */
export function ticketAddress(params: TicketParams = {}): string {
  const businessLineId = idOf(params.businessLineId);
  const ticketId = idOf(params.ticketId);
  const isOne = businessLineId !== undefined && ticketId !== undefined;
  const query = {
    prmAppToken: userInstance.getToken(),
    ...(isOne
      ? {businessLineId, ticketId}
      : {ticketTabType: params.ticketTabType || undefined, ticketApp: params.ticketApp || undefined}),
    ppeEnv: params.ppeEnv || undefined,
  };
  const page = isOne ? 'ticketDetail' : 'ticketList';
  return pageUrl({host, path: `/apps/prm_app_h5/html/${page}?${queryString(query)}`});
}
