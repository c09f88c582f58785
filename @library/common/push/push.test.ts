import {phoneNotifications} from '@platform/notifications';
import {DeviceEventEmitter} from 'react-native';
import {expect, it, vi} from 'vitest';
import * as monitoring from '../monitoring';
import {userInstance} from '../session';
import {PushNotification} from '.';

it('hands each event on in its own form, once, until the handler is taken off that event', () => {
  const report = vi.spyOn(monitoring, 'errorReport').mockReturnValue();
  const handler = vi.fn();
  const events = [
    ['deviceRegistered', {deviceId: '7'}, {deviceId: '7'}],
    ['remoteNotificationRegistered', {deviceToken: 't'}, 't'],
    ['notificationReceived', {dataJSON: '{"a":1}'}, {a: 1}],
    ['remoteFetch', {dataJSON: '[]'}, []],
    ['notificationOpened', {o_url: 'x://y'}, {o_url: 'x://y'}],
  ] as const;
  for (const [name] of events) {
    PushNotification.addEventListener(name, handler);
    PushNotification.addEventListener(name, handler);
  }
  for (const [name, payload] of events) DeviceEventEmitter.emit(name, payload);
  expect(handler.mock.calls).toEqual(events.map(([, , received]) => [received]));

  DeviceEventEmitter.emit('remoteFetch', {dataJSON: 'no JSON'});
  // Other tests of this process may have left a listener, which reports it, too.
  expect(report).toHaveBeenCalled();
  for (const [name] of events) PushNotification.removeEventListener(name, handler);
  PushNotification.removeEventListener('remoteFetch', vi.fn());
  for (const [name, payload] of events) DeviceEventEmitter.emit(name, payload);
  expect(handler).toHaveBeenCalledTimes(events.length);
});

it('fills in what a notification leaves out', () => {
  const present = vi.spyOn(phoneNotifications, 'presentLocalNotification').mockReturnValue();
  vi.useFakeTimers({now: 1_700_000_000_123});
  expect(PushNotification.localNotification({ticker: '新消息'})).toBe('123');
  expect(present.mock.calls[0]?.[0]).toMatchObject({
    id: '123',
    ticker: '新消息',
    bigText: '展开你就看到我了',
  });
});

it('takes the notifications away, which may name customers, when the session of their user ends', () => {
  const clear = vi.spyOn(phoneNotifications, 'clearAllNotifications').mockReturnValue();
  userInstance.setInfo({employeeId: 7});
  expect(clear).not.toHaveBeenCalled();
  userInstance.endSession();
  expect(clear).toHaveBeenCalledOnce();
});
