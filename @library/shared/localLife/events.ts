import {userInstance} from '@library/common/session';
import {appEvents} from '@library/shared/analytics';

/** The local-services apps are one application for analytics. */
const {collect} = appEvents({
  appId: 6502,
  appName: 'local_life_innovation_app',
  header() {
    const user = userInstance.getInfo();
    return {
      user_id: user.employeeId,
      user_name: user.employeeName,
      user_city: user.city,
      user_department: user.departmentName,
      user_sequence: user.sequence,
      user_sub_sequence: user.subSequence,
    };
  },
});

type Operation = {fromPage: string; type: string; uuid?: string; is_new_bussinesss?: number};

/** An action of the user on a page. The spellings are those of the event's fields. */
export const collectOperation = ({fromPage, ...operation}: Operation) =>
  collect('operation', {from_page: fromPage, ...operation});

export const collectFilterOperation = ({fromPage, type}: Operation) =>
  collect('filter', {from_page: fromPage, type});

/** Stands ready, and isn't lent to the apps: none reports the sorting of a list yet. */
export const collectSorting = ({fromPage, type}: Operation) =>
  collect('sorting', {from_page: fromPage, type});

export const collectTabChange = (target: string) => collect('switch_threelevel_navigation', {target});

export const collectFeedback = (pageName: string) =>
  collect('operation', {page_name: pageName, type: '反馈中心'});

/** The user has opened a page from the host's home page. */
export const collectFromHome = (type: string) => collect('operation', {page_name: 'Pellumo首页', type});

/** A card on the host's home page has loaded. */
export const collectHomeCard = (type: string) => collect('page_view', {page_name: 'Pellumo首页', type});
