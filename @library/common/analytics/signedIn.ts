import {nativeMonitor, setUserContext} from '../monitoring';
import type {Role, UserInfo} from '../session/types';
import {AnalyticsCollector} from './collector';
import {VeskCollector} from './hostCollector';
import {describeSystemUser, UnifiedVeskCollector} from './unifiedCollector';

const collectors = [VeskCollector, UnifiedVeskCollector];

const nameRoles = (roles: readonly Role[]) =>
  collectors.forEach(collector =>
    collector.config({system_mode: roles.map(({name}) => name).join(',') || 'Zorn-USER'}),
  );

/** From now on all reports are this user's; what has waited for him is sent. */
export function reportAs(user: UserInfo, roles: readonly Role[]) {
  const {employeeEmail, employeeName} = user;
  const employeeId = String(user.employeeId);
  AnalyticsCollector.initUserInfo(user);
  UnifiedVeskCollector.config(describeSystemUser(user));
  nameRoles(roles);
  for (const collector of collectors) {
    collector.config({}, {user_unique_id: employeeId});
    collector.send();
  }
  nativeMonitor.setUserInfo({employeeId, employeeEmail, employeeName});
  setUserContext(user);
}
