import {settings} from '../config/settings';
import {getQueryString} from '../http/query';
import type {UserInfo} from './types';

/** The address of an employee's picture. */
export const avatarOf = (employeeId: number | string) =>
  `${settings.avatarHost}/feUtils/employees/avatar?${getQueryString({employeeId})}`;

export const ownAvatar = ({avatarUrl, employeeId}: Partial<UserInfo>): string =>
  avatarUrl || (employeeId ? avatarOf(employeeId) : settings.defaultAvatar);
