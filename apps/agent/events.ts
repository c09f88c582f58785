import {useNav} from '@library/core/navigation';
import {onUserReset} from '@library/core/userReset';
import {appEvents} from '@library/shared/analytics';
import {writeDate} from '@library/shared/dates';
import {useEffect, useEffectEvent, useState} from 'react';
import type {AgencyUser, LeaderSale} from './api/user';
import {encXor} from './nameScrambler';
import {settings} from './settings';

const {collect, configure} = appEvents({
  appId: 1695,
  appName: settings.agencyAnalyticsApp,
  common: () => ({reportDate: writeDate(new Date())}),
  // Analytics gets names scrambled only, but the host's own field has the user's name in clear.
  header: () => ({user_name: undefined}),
});

/** Events of the first page wait until the user's agency is known; `undefined` once it is. */
let waiting: (() => void)[] | undefined = [];
onUserReset(() => {
  waiting = [];
});

/** Sends the waiting events, once the user is described or his data couldn't be loaded. */
export function tellWaiting() {
  const events = waiting;
  waiting = undefined;
  events?.forEach(tell => tell());
}

const textOf = (id: unknown) => (id ? String(id) : '');

/** Adds the user and his agency to all events from now on. */
export function describeUser(user: AgencyUser, sale: LeaderSale) {
  const employee = textOf(user.employeeId);
  const leader = textOf(sale.leaderSaleId);
  configure(
    {
      company_id: user.companyId,
      company_name: user.companyName,
      employee_id: user.employeeId,
      employee_name: encXor(user.employeeName ?? '', employee),
      employee_type: user.employeeType ?? 1,
      channel_leader_sale_id: leader,
      channel_leader_sale_name: encXor(sale.leaderSaleName ?? '', leader),
      channel_leader_sale_depId: textOf(sale.leaderSaleDepId),
      channel_leader_sale_depName: sale.leaderSaleDepName,
    },
    {user_id: user.employeeId, user_unique_id: `${textOf(user.companyId)}_${employee}`},
  );
}

/**
 * The texts of a page's events. `page` is reported once when the page is shown, the others by functions of their names.
 */
export type PageEvents = Readonly<Record<string, string>> & {readonly page: string};

/**
 * Reports the page's visit, and gives a function for each of its events. Events with other texts go through `operate`.
 */
export function usePageEvents<const Events extends PageEvents>(events: Events) {
  const {currentName} = useNav();
  const [reporters] = useState(() => {
    const tell = (event_type: 'page' | 'operate') => (event_content: string) => {
      const send = () => collect('agent_app', {event_type, event_content, router: currentName});
      if (waiting) waiting.push(send);
      else send();
    };
    const operate = tell('operate');
    const own = Object.entries(events).map(([name, content]) => [name, () => operate(content)]);
    return {
      ...(Object.fromEntries(own) as {readonly [Name in Exclude<keyof Events, 'page'>]: () => void}),
      page: () => tell('page')(events.page),
      operate,
    };
  });
  const tellVisit = useEffectEvent(() => reporters.page());
  useEffect(() => tellVisit(), []);
  return reporters;
}
