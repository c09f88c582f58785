import {onSessionEnd, onUserReset} from '@library/core/userReset';
import {createOutbox} from '@platform/outbox';
import {settings} from '../config/settings';
import {redactPeople} from '../security/redact';
import type {UserInfo} from '../session/types';
import {plainData} from './plainData';

type Fields = Readonly<Record<string, unknown>>;
export type TrackingEvent = {params?: Fields};
export type CollectListener = (name: string, event: TrackingEvent) => void;

type Application = {appId: number; appName: string; isDev?: boolean};
type Sender = Application & {header: Fields; user: Fields};
type Collected = {name: string; params: Fields | undefined; time: number};
type Addressed = Collected & {sender: Sender};

/** The greatest number of events that wait for the sign-in. The newest stay. */
const MOST_WAITING = 200;

/** Groups the events by their senders. */
function toBody(events: readonly Addressed[]) {
  const groups = new Map<string, Sender & {events: Collected[]}>();
  for (const {sender, ...event} of events) {
    const key = JSON.stringify(sender);
    const group = groups.get(key) ?? {...sender, events: []};
    group.events.push(event);
    groups.set(key, group);
  }
  return [...groups.values()];
}

let outbox: ReturnType<typeof createOutbox<Addressed>> | undefined;

function deliver(event: Addressed) {
  if (!settings.analyticsHost) return;
  outbox ??= createOutbox(`${settings.analyticsHost}/collect`, toBody);
  outbox.add(event);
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
    const event = {name, params: clean, time: Date.now()};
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
    deliver({...event, sender: {...this.application, header, user}});
  }
}
