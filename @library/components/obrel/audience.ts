import type {ObrelAsset} from '@library/common/services/resourcePositions';
import {getObjectItem, type Role, type UserInfo, userInstance} from '@library/common/session';
import {
  ZORN_USER_ALL_ROLE_KEY_IN_STORAGE,
  ZORN_USER_INFO_KEY_IN_STORAGE,
} from '@library/common/session/rules';
import {DeviceUtils} from '@platform/device';
import {compareVersions} from '@platform/versions';

export type Audience = {roles: readonly Role[]; departmentChains?: UserInfo['departmentChains']};

/** Reads a list in JSON; empty if it can't be read. */
export function listIn(text: unknown): readonly unknown[] {
  if (Array.isArray(text)) return text;
  try {
    const list: unknown = JSON.parse(String(text));
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

const isForVersion = ({min_ver, max_ver}: ObrelAsset, version: string) =>
  version !== '' &&
  (!min_ver || compareVersions(version, min_ver) >= 0) &&
  (!max_ver || compareVersions(version, max_ver) <= 0);

/**
 * The assets for this user, his roles and this version of the app. The positions have the roles in different fields.
 */
export const seenBy = (
  assets: unknown,
  {roles, departmentChains}: Audience,
  roleField: 'role_ids' | 'appKey',
): readonly ObrelAsset[] =>
  (Array.isArray(assets) ? (assets as readonly ObrelAsset[]) : []).filter(asset => {
    const {dept_ids: departments, [roleField]: roleIds} = asset;
    return (
      isForVersion(asset, DeviceUtils.getAppVersion()) &&
      (!roleIds || roles.some(({id}) => listIn(roleIds).includes(id))) &&
      (!departments || !departmentChains || departmentChains.some(id => listIn(departments).includes(id)))
    );
  });

/** Before the session is restored at the start, the last user counts. */
export async function filterAssets(assets: unknown): Promise<readonly ObrelAsset[]> {
  const held = userInstance.getInfo();
  const user = held.employeeId
    ? held
    : await getObjectItem<Partial<UserInfo>>(ZORN_USER_INFO_KEY_IN_STORAGE, {});
  const ownRoles = userInstance.getAllRoles();
  const roles =
    ownRoles.length > 0 ? ownRoles : await getObjectItem<Role[]>(ZORN_USER_ALL_ROLE_KEY_IN_STORAGE, []);
  const {departmentChains} = user;
  return seenBy(assets, {roles: Array.isArray(roles) ? roles : [], departmentChains}, 'role_ids');
}
