import {hosts} from '@library/common/config';
import {makeFullPath} from '@library/common/http/paths';

const portal = (path: string) => makeFullPath(`/app_portal/backend${path}`, hosts.host);

/** The salespeople of one of the lowest departments. */
export const DEPARTMENT_LIST = portal('/department/employees');

/** The data boards that a member of the channel staff may see. */
export const CHANNEL_DATA_BOARD_LIST = portal('/channel/data_boards');

const search = (path = '') => portal(`/search${path}`);

export const SEARCH_SEARCH = search();
export const SEARCH_SUGGEST = search('/suggest');
export const SEARCH_GET_SEARCH_HISTORY = search('/history');
export const SEARCH_DELETE_SEARCH_HISTORY = search('/history/delete');
export const SEARCH_GET_LAST_FIVE_CUSTOMER = search('/history/customers');
/** The companies that the user opens most. */
export const SEARCH_GET_LATEST_SEARCH = search('/history/companies');
export const SEARCH_SAVE_LATEST_COMPANY = search('/company/latest');
export const SEARCH_GET_CUSTOMER_DETAIL = search('/company/customers');

/** The roles that a user without rights may apply for, and his application. */
export const VORM_GET_AUTH_ROLES = portal('/auth/application/roles');
export const VORM_APPLY_AUTH_ROLES = portal('/auth/application');

/** Which cards of an area the user sees, and in which order. */
export const USER_GET_CUSTOM_COMPONENT_CONFIG = portal('/user/card_settings');
export const USER_SAVE_CUSTOM_COMPONENT_CONFIG = portal('/user/card_settings/save');

/** The customers whom the user follows, and only their ids; the CRM keeps them. */
const followed = (path: string) => makeFullPath(`/cms_bff/basic/brellow_cloud${path}`, hosts.host);
export const DATA_GET_FOCUS_LIST = followed('/getCrmFocusCustomList');
export const DATA_GET_FOCUS_ID_LIST = followed('/getCrmFocusCustomIdList');
