import {makeFullPath} from '../config/companyPaths';
import {settings} from '../config/settings';
import {getQueryString, withQuery} from '../http/query';
import type {UserInfo} from './types';

const PICTURE = makeFullPath('/feUtils/employees/avatar', settings.avatarHost);

/** The address of an employee's picture. */
export const avatarOf = (employeeId: number | string) => withQuery(PICTURE, getQueryString({employeeId}));

export const ownAvatar = ({avatarUrl, employeeId}: Partial<UserInfo>): string =>
  avatarUrl || (employeeId ? avatarOf(employeeId) : settings.defaultAvatar);
