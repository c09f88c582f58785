import {hosts} from '@library/common/config';

const portal = (path: string) => `${hosts.host}/app_portal/backend${path}`;

/** The salespeople of one of the lowest departments. */
export const DEPARTMENT_LIST = portal('/department/employees');
