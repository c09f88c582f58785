import {onSessionEnd, onUserReset} from '@library/core/userReset';
import {DeviceUtils} from '@platform/device';
import {createOutbox} from '@platform/network/outbox';
import {Platform} from 'react-native';
import {settings} from '../config/settings';
import {redactPeople} from '../security/redact';
import type {UserInfo} from '../session/types';
import {plainData} from './plainData';

type Fields = Readonly<Record<string, unknown>>;
export type TrackingEvent = {params?: Fields};
export type CollectListener = (name: string, event: TrackingEvent) => void;

type Application = {appId: number; appName: string; isDev?: boolean};
type Collected = {name: string; params: Fields | undefined};

/** The greatest number of events that wait for the sign-in. The newest stay. */
const MOST_WAITING = 200;

/** The phone, as it stands in the header of events. */
export async function describeDevice() {
  const {os_version, device_type: device_model} = await DeviceUtils.getDeviceInfo();
  return {app_version: DeviceUtils.getAppVersion(), os_name: Platform.OS, os_version, device_model};
}

let device: ReturnType<typeof describeDevice> | undefined;
let outbox: ReturnType<typeof createOutbox<object>> | undefined;

/** The service takes one event at a time. */
async function deliver({name, params}: Collected, application: Application, fields: Fields, user: Fields) {
  if (!settings.analyticsHost) return;
  outbox ??= createOutbox(`${settings.analyticsHost}/v1/json`, ([event]) => event, 1);
  device ??= describeDevice();
  const {appId: app_id, appName: app_name, isDev} = application;
  const headers = {...(isDev && {is_dev: true}), ...fields};
  outbox.add({
    events: [{event: name, params: JSON.stringify(params)}],
    header: {app_id, app_name, ...(await device), headers, custom: JSON.stringify(headers)},
    user,
  });
}

/** The signed-in user, for all collectors that have no user of their own. Without him, events name nobody. */
let identity: {header: Fields; user: Fields} | undefined;
onSessionEnd(() => {
  identity = undefined;
});

/** Sends the events of one analytics application. The host has two of them, each micro-app its own. */
export class AnalyticsCollector {
  private header: Fields = {};
  private user: Fields = {};
  private waiting: Collected[] | undefined = [];
  private readonly listeners = new Set<CollectListener>();

  static initUserInfo(user: Partial<UserInfo>) {
    const {employeeId, employeeName, city, departmentName, sequence, subSequence} = user;
    identity = {
      header: {
        user_id: employeeId,
        user_name: employeeName,
        user_city: city,
        user_department: departmentName,
        user_sequence: sequence,
        user_sub_sequence: subSequence,
      },
      user: {user_unique_id: String(employeeId)},
    };
  }

  constructor(private readonly application: Application) {
    onUserReset(() => {
      this.header = {};
      this.user = {};
    });
  }

  /** Sets header fields and the user for all later events. */
  config(header: Fields, user: Fields = {}) {
    this.header = {...this.header, ...header};
    this.user = {...this.user, ...user};
  }

  /** Starts sending, beginning with the events collected so far. */
  send() {
    this.waiting?.forEach(event => this.deliver(event));
    this.waiting = undefined;
  }

  // `_options` may come from wrappers and has no effect.
  collectEvent(name: string, {params}: TrackingEvent = {}, _options?: unknown) {
    const clean = redactPeople(plainData(params));
    const event = {name, params: clean};
    if (this.waiting) this.waiting = [...this.waiting.slice(1 - MOST_WAITING), event];
    else this.deliver(event);

    for (const listener of this.listeners) {
      try {
        listener(name, {params: clean});
      } catch (error) {
        console.warn('A listener of analytics failed', error);
      }
    }
  }

  addCollectListener(listener: CollectListener) {
    this.listeners.add(listener);
  }

  removeCollectListener(listener: CollectListener) {
    this.listeners.delete(listener);
  }

  private deliver(event: Collected) {
    const header = identity ? {...identity.header, ...this.header} : {};
    const user = identity ? {...identity.user, ...this.user} : {};
    void deliver(event, this.application, header, user);
  }
}
