import {hosts} from '@library/common/config';

const portal = (path: string) => `${hosts.host}/app_portal/backend${path}`;

/** The salespeople of one of the lowest departments. */
export const DEPARTMENT_LIST = portal('/department/employees');

const search = (path = '') => portal(`/search${path}`);

export const SEARCH_SEARCH = search();
export const SEARCH_SUGGEST = search('/suggest');
export const SEARCH_GET_SEARCH_HISTORY = search('/history');
export const SEARCH_DELETE_SEARCH_HISTORY = search('/history/delete');
export const SEARCH_GET_LAST_FIVE_CUSTOMER = search('/history/customers');
/** The companies that the user opens most. */
export const SEARCH_GET_LATEST_SEARCH = search('/history/companies');
