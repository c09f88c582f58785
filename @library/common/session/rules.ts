import {isRecord} from '@library/core/isRecord';
import {DeviceUtils} from '@platform/device';
import {compareVersions} from '@platform/versions';
import {settings} from '../config/settings';
import {AUTHORITY_KEY_IN_STORAGE} from './requestUtils';
import {getObjectItem} from './storage';
import type {ABTestConfigEntry, HomeLayoutScope, Role, UserInfo} from './types';
import {writeSessionCookies} from './webCookies';

export {AUTHORITY_KEY_IN_STORAGE};
export const ZORN_USER_INFO_KEY_IN_STORAGE = 'App-Portal-zorn-User-Info';
export const ZORN_USER_ALL_ROLE_KEY_IN_STORAGE = 'App-Portal-zorn-User-All-Role';
export const AGENT_INFO_KEY_IN_STORAGE = 'App-Portal-Agent-User-Info';
export const HOME_PAGE_DEPARTMENT_STORAGE_KEY = 'OSTREL-DATA-HOME-PAGE-DEPARTMENT-V1';
/** The key for the page that the last sign-in has opened. It opens again after a restart for a newer bundle. */
export const OstrelAppHotUpdateTabParams = 'OSTREL_APP_HOT_UPDATE_TAB_PARAMS';

export const PREFIX_ROLES = 'app.portal.role.';
export const PREFIX_MENUS = 'app.portal.menu.';

// Nothing uses these two yet.
export const parseAppCode = (code = '') => code.replace(PREFIX_ROLES, '');
export const parseMenuCode = (code = '', subMenu = '') => code.replace(`${PREFIX_MENUS}${subMenu}.`, '');
/** "menu.home_new" gives "home_new". */
export const getMenuSuffix = (code = '') => code.split('.').at(-1) ?? '';
/** "menu.home_new" gives "home". The ending marks entries of the new home page. */
export const getCodeSuffix = (code = '') => getMenuSuffix(code).replace(/_new$/, '');

export const EHomeLayoutVersion = {
  channel: 'channel',
  directLeader: 'direct_leader',
  frontLine: 'front_line',
  frontLeader: 'front_leader',
} as const;

const subjectOf = (user: UserInfo) => user.usingUserInfo ?? user;

export const getHomePageDepartmentStorageKey = (user: UserInfo) =>
  `${subjectOf(user).employeeId}-${HOME_PAGE_DEPARTMENT_STORAGE_KEY}`;

/**
 * The department or salesperson whose home page is loaded: the user's last choice, or else his department, or else
 * himself.
 */
export async function getHomeLayoutReqParams(user: UserInfo): Promise<HomeLayoutScope> {
  const chosen = await getObjectItem<object>(getHomePageDepartmentStorageKey(user), {});
  if ('deptId' in chosen || 'salesId' in chosen) return chosen as HomeLayoutScope;
  return getOwnHomeLayoutScope(user);
}

export function getOwnHomeLayoutScope(user: UserInfo): HomeLayoutScope {
  const {defaultDeptTreeId, employeeId} = subjectOf(user);
  return defaultDeptTreeId ? {deptId: defaultDeptTreeId} : {salesId: employeeId};
}

const shares = (one: unknown, other: unknown) =>
  Array.isArray(one) && Array.isArray(other) && one.some(item => other.includes(item));

function matches(pattern: string, text: string): boolean {
  try {
    return new RegExp(pattern).test(text);
  } catch {
    return false;
  }
}

function applies(
  entry: ABTestConfigEntry,
  {employeeId = 0, departmentChains}: Partial<UserInfo>,
  roles: readonly Role[],
) {
  const [lowest, highest]: unknown[] = Array.isArray(entry.effectVersion) ? entry.effectVersion : [];
  const version = DeviceUtils.getAppVersion();
  // Without a text there is no limit on that side.
  if (lowest && typeof lowest === 'string' && compareVersions(version, lowest) < 0) return false;
  if (highest && typeof highest === 'string' && compareVersions(version, highest) > 0) return false;
  return (
    entry.isAll === true ||
    (typeof entry.employeeIdRegExp === 'string' && matches(entry.employeeIdRegExp, String(employeeId))) ||
    shares(entry.employeeList, [employeeId]) ||
    shares(entry.departmentList, departmentChains) ||
    shares(
      entry.roleList,
      roles.map(({name}) => name),
    )
  );
}

/** The entries of the A/B configuration for this version and user. */
export function parseABTestConfig(raw: unknown, user: Partial<UserInfo>, roles: readonly Role[]) {
  let config = raw;
  if (typeof raw === 'string') {
    try {
      config = JSON.parse(raw);
    } catch {
      console.log('abConfig parse error');
    }
  }
  if (!isRecord(config)) return {};
  const entries = Object.entries(config).filter(
    (entry): entry is [string, ABTestConfigEntry] => isRecord(entry[1]) && applies(entry[1], user, roles),
  );
  return Object.fromEntries(entries);
}

/** Gives the session to the web pages of the sales CRM, as a cookie. */
export const updateCookie = () =>
  settings.crmWebHosts.forEach(host => void writeSessionCookies(host).catch(() => {}));
