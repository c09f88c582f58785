import {API_HOST_PROD_SWITCH, makeFullPath, settings} from '@library/common/config';
import {createWithProxy} from '@library/common/http';
import {userInstance} from '@library/common/session';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {DeviceUtils} from '@platform/device';
import {DeviceEventEmitter} from 'react-native';

export type UnreadCounts = {
  /** The number of customers' visits that the user hasn't seen. */
  readonly unreadTrack: number | null;
  /** 1 if there is an unread message of a customer. */
  readonly unreadIM: number;
  readonly unreadSysMsg: number;
};

export const EVENT_MESSAGE_UNREAD_COUNT_CHANGE = 'EVENT_MESSAGE_UNREAD_COUNT_CHANGE';

const PERIOD = 60_000;
const none: UnreadCounts = {unreadTrack: 0, unreadIM: 0, unreadSysMsg: 0};

const UNREAD = makeFullPath(
  '/backend/behaviorTrack/unreadAmount/',
  API_HOST_PROD_SWITCH ? settings.salesToolsHost : settings.salesToolsTestHost,
);
const client = createWithProxy({
  autoInjectAuthTokenHeader: true,
  debugConfig: {saveRequest: true, saveResponse: true},
});

type Listener = (counts: UnreadCounts) => void;
type Subscription = ReturnType<typeof DeviceEventEmitter.addListener>;

let counts = none;
let timer: ReturnType<typeof setTimeout> | undefined;
const subscriptions = new Map<Listener, Subscription>();

function update(change: Partial<UnreadCounts>) {
  counts = {...counts, ...change};
  DeviceEventEmitter.emit(EVENT_MESSAGE_UNREAD_COUNT_CHANGE, counts);
}

/** Knows all unread counts of the user. */
export const MessageUnreadCenter = {
  getUnread: (): UnreadCounts => ({...counts}),
  updateUnreadTrack: (unreadTrack: number | null) => update({unreadTrack}),
  updateUnreadIM: (unreadIM: number) => update({unreadIM}),
  updateUnreadSysMsg: (unreadSysMsg: number) => update({unreadSysMsg}),

  addUnreadChangeListener(listener: Listener): Subscription {
    const subscription = DeviceEventEmitter.addListener(EVENT_MESSAGE_UNREAD_COUNT_CHANGE, listener);
    subscriptions.set(listener, subscription);
    return subscription;
  },
  removeUnreadChangeListener(listener: Listener) {
    subscriptions.get(listener)?.remove();
    subscriptions.delete(listener);
  },

  startUnreadTrackUpdateTask() {
    timer ??= setTimeout(() => {
      MessageUnreadCenter.fetchUnreadTrack().catch(() => {});
      timer = undefined;
      MessageUnreadCenter.startUnreadTrackUpdateTask();
    }, PERIOD);
  },

  async fetchUnreadTrack(): Promise<number> {
    const {employeeId} = userInstance.getInfo();
    if (!userInstance.isSignedIn()) return 0;
    const isSameUser = rememberUser();
    const params = {employeeId, version: DeviceUtils.getAppVersion()};
    const {status, data: body} = await client.get(UNREAD, {params});
    if (status !== 200 || body?.code !== 1) throw new Error(body?.message || `http error: ${status}`);
    // Another user may have signed in meanwhile.
    if (isSameUser()) MessageUnreadCenter.updateUnreadTrack(body.data);
    return body.data;
  },
};

onUserReset(() => update(none));
