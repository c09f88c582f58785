import {onUserReset} from '@library/core/userReset';
import type {Role, UserInfo} from '../session/types';
import {AnalyticsCollector} from './collector';
import {VeskCollector} from './hostCollector';
import {describeSystemUser, UnifiedVeskCollector} from './unifiedCollector';

const collectors = [VeskCollector, UnifiedVeskCollector];

const followers = new Set<AnalyticsCollector>();
let isKnown = false;
onUserReset(() => {
  isKnown = false;
});

/** Has a micro-app's collector send what it hears as soon as it is known whose events these are. */
export function followUser(collector: AnalyticsCollector) {
  followers.add(collector);
  if (isKnown) collector.send();
}

/** From now on all events are this user's; what has waited for him is sent. */
export function reportAs(user: UserInfo) {
  AnalyticsCollector.initUserInfo(user);
  UnifiedVeskCollector.config(describeSystemUser(user));
  for (const collector of collectors) {
    collector.config({system_mode: 'Zorn-USER'}, {user_unique_id: String(user.employeeId)});
    collector.send();
  }
  isKnown = true;
  for (const collector of followers) collector.send();
}

/** His roles come later than he. */
export function describeRoles(roles: readonly Role[]) {
  const system_mode = roles.map(({name}) => name).join(',') || 'Zorn-USER';
  for (const collector of collectors) collector.config({system_mode});
}
