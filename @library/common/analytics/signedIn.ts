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

/** Lets a micro-app's collector send its events as soon as the user is known. */
export function followUser(collector: AnalyticsCollector) {
  followers.add(collector);
  if (isKnown) collector.send();
}

/** Names the user for all events from now on, and sends those that have waited. */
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

/** Adds the user's roles, which are loaded after him. */
export function describeRoles(roles: readonly Role[]) {
  const system_mode = roles.map(({name}) => name).join(',') || 'Zorn-USER';
  for (const collector of collectors) collector.config({system_mode});
}
