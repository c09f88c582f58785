import {fetchCaller, listOf} from '@library/common/http';
import {VORM_APPLY_AUTH_ROLES, VORM_GET_AUTH_ROLES} from '../../api/paths';

/** The id of this app's roles in the staff-permission system. */
const CONFIG_ID = 148;

export type AuthRoleOption = {key: number; value: string; disabled: boolean};

export type Role = {id: number; name: string; status?: number};

export const expireEnumOptions = [
  {label: '6小时', value: 1},
  {label: '1周', value: 3},
  {label: '1个月', value: 4},
  {label: '1年', value: 5},
] as const;

export type AuthApplyForm = {roles: readonly AuthRoleOption[]; expires: number; reason: string};

export const ApplyResultStatus = {Error: 0, Success: 1} as const;

export type AuthApplyResult = {
  status?: (typeof ApplyResultStatus)[keyof typeof ApplyResultStatus];
  title?: string;
  message?: string;
} | void;

export const authApi = {
  /** The roles that are open to everybody come first. */
  async getRoles(): Promise<readonly AuthRoleOption[]> {
    const answer = await fetchCaller.get(VORM_GET_AUTH_ROLES, {params: {configId: CONFIG_ID}});
    const roles = listOf<Role>(answer);
    return [...roles.filter(({status}) => !status), ...roles.filter(({status}) => status)].map(
      ({id, name, status}) => ({key: id, value: name, disabled: status === 1}),
    );
  },
  apply: ({roles, expires, reason}: AuthApplyForm) =>
    fetchCaller.post<void>(VORM_APPLY_AUTH_ROLES, {
      configId: CONFIG_ID,
      roleIds: roles.map(({key}) => key),
      effectiveType: expires,
      applyDesc: reason,
    }),
};
