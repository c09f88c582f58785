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
  /** The lane of a version that isn't released yet. */
  ppeEnv?: Given;
};

// The pages have only one host, whichever back end the app talks to.
const {channelPagesHost: host} = settings.in('production');

/** No business line and no ticket has the id 0. A link brings numbers as texts. */
const idOf = (value: Given) => (value && value !== '0' ? value : undefined);

export const courseAddress = (courseId: Given) =>
  pageUrl({host, path: '/apps/prm/backend/appMetrics/redirect/course', query: {courseId}});

/** The address of one ticket if both ids are given, otherwise of the list. It contains the session: never log it. */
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
