import {onSessionEnd} from '@library/core/userReset';
import {
  connectPush,
  disconnectPush,
  type NotificationDetails,
  phoneNotifications,
} from '@platform/notifications';
import {DeviceEventEmitter} from 'react-native';
import {errorReport} from '../monitoring';
import {RequestUtils} from '../session/requestUtils';

export const DEVICE_REGISTERED_EVENT = 'deviceRegistered';
export const DEVICE_NOTIFICATION_RECEIVED_EVENT = 'notificationReceived';
export const DEVICE_REMOTE_NOTIFICATION_REGISTERED_EVENT = 'remoteNotificationRegistered';

const parseData = ({dataJSON}: {dataJSON: string}): unknown => JSON.parse(dataJSON);

/** Turns an event's payload into the handler's argument. */
const payloads = {
  [DEVICE_REGISTERED_EVENT]: (payload: unknown) => payload,
  [DEVICE_REMOTE_NOTIFICATION_REGISTERED_EVENT]: ({deviceToken}: {deviceToken: string}) => deviceToken,
  [DEVICE_NOTIFICATION_RECEIVED_EVENT]: parseData,
  remoteFetch: parseData,
  /** Called when the user has tapped a notification. `o_url` in its data is a link to a page of the app. */
  notificationOpened: (payload: unknown) => payload,
};

export type PushEvent = keyof typeof payloads;
// Only the sender and the listeners know the payload of a push message.
export type PushHandler = (payload: any) => void;

type Subscriptions = Map<PushHandler, {remove(): void}>;
const subscriptions = new Map<PushEvent, Subscriptions>();

const isKnown = (type: string): type is PushEvent => Object.hasOwn(payloads, type);

function addEventListener(type: PushEvent, handler: PushHandler) {
  if (!isKnown(type)) return;
  const own: Subscriptions = subscriptions.get(type) ?? new Map();
  subscriptions.set(type, own);
  if (own.has(handler)) return;
  const read = payloads[type] as (payload: unknown) => unknown;
  const subscription = DeviceEventEmitter.addListener(type, (event: unknown) => {
    let payload: unknown;
    try {
      payload = read(event);
    } catch (error) {
      errorReport(error, {position: 'PushNotification', type});
      return;
    }
    handler(payload);
  });
  own.set(handler, subscription);
}

function removeEventListener(type: PushEvent, handler: PushHandler) {
  subscriptions.get(type)?.get(handler)?.remove();
  subscriptions.get(type)?.delete(handler);
}

const usualLooks = {
  ticker: 'My Notification Ticker',
  autoCancel: true,
  largeIcon: 'ic_launcher',
  smallIcon: 'splash_logo',
  bigText: '展开你就看到我了',
  subText: '缩略看我吧',
  color: 'white',
  vibrate: true,
  vibration: 300,
  tag: 'some_tag',
  group: 'group',
  ongoing: false,
};

const doNothing = () => {};

/**
 * The phone's notifications with the interface of a common push library. Functions that the phone doesn't have do
 * nothing.
 */
export const PushNotification = {
  addEventListener,
  removeEventListener,
  registerNotificationActions: phoneNotifications.registerNotificationActions,
  /** Shows a notification now and gives its id. */
  localNotification(details: NotificationDetails = {}): string {
    const {id = String(Date.now()).slice(10)} = details;
    phoneNotifications.presentLocalNotification({...usualLooks, ...details, id});
    return id;
  },
  /** Replaces `date` by `fireDate`. */
  scheduleLocalNotification(details: NotificationDetails & {date?: Date}) {
    details.fireDate = details.date?.getTime();
    delete details.date;
    phoneNotifications.scheduleLocalNotification(details);
  },
  cancelLocalNotification: phoneNotifications.cancelLocalNotifications,
  cancelAllLocalNotifications: phoneNotifications.cancelAllLocalNotifications,
  checkPermissions: phoneNotifications.checkPermissions,
  cancelAllNotifications: phoneNotifications.clearAllNotifications,

  requestPermissions: () => true,
  getInitialNotification: async () => undefined,
  _actionHandlerDispatcher: doNothing,
  abandonPermissions: doNothing,
  resetCategories: doNothing,
  getBadgesCount: doNothing,
  setBadgesCount: doNothing,
  registerPushKit: doNothing,
  backgroundTimeRemaining: doNothing,
  consumeBackgroundQueue: doNothing,
  log: doNothing,
  isRegisteredForRemoteNotifications: doNothing,
  cancelNotifications: doNothing,
  getDeliveredNotifications: doNothing,
};

/** Whether the user lets the app notify him. */
export const checkNotificationPermission = phoneNotifications.checkPermissions;
export const watchNotificationPermission = phoneNotifications.watchPermissions;

/** Brings the signed-in user his messages, also while the app is closed. */
export function connectUser() {
  const token = RequestUtils.getToken();
  // He may have left before the app was quiet.
  if (token) void connectPush({[RequestUtils.getAuthSessionKey()]: token});
}

// Notifications may name customers, and would open the former user's pages.
onSessionEnd(() => {
  disconnectPush();
  phoneNotifications.clearAllNotifications();
  phoneNotifications.cancelAllLocalNotifications();
});
