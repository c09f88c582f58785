/*
 * Tests the two ways to get whole answers: `fetch`, which gives `undefined` on a failure, and
 * `fetchAPI`, which rejects. The tests replace `exchange` or `send`, so no request goes out while
 * the code that reads answers still runs. The last test compares the addresses of two systems.
 */
import appEventBus from '@library/core/eventBus';
import {DebugSettings} from '@library/common/config';
import {RequestProxy} from '@library/common/http';
import {logger} from '@library/common/monitoring';
import type {AxiosResponse} from 'axios';
import {Toast} from 'vantel';
import {beforeEach, expect, it, vi} from 'vitest';
import {gatewayApi, planningAPI} from '../app/api';
import {gateway} from './gateway';
import {accounts, sales} from './systems';
import {fetch, fetchAPI} from './wholeAnswers';

const toast = vi.fn();
// All tests share `toast`, so its calls must be cleared for the counts to hold.
beforeEach(() => {
  toast.mockReset();
  vi.spyOn(Toast, 'error').mockImplementation(toast);
  vi.spyOn(logger, 'error').mockImplementation(() => {});
});
/**
 * Serves one exchange only. The HTTP status is 200, so any failure comes from the `code` in the
 * body.
 */
const answer = (data: unknown) =>
  vi.spyOn(gateway, 'exchange').mockResolvedValueOnce({status: 200, data} as AxiosResponse);

it('never rejects: a toast tells of a failure, unless the caller does', async () => {
  const asked = answer({code: 200, data: null});
  expect(await fetch(gatewayApi.getUserInfo)).toEqual({code: 200, data: {}});
  expect(asked.mock.lastCall?.[0]).toMatchObject({path: '/sale/info/'});

  // 0 isn't a success for the gateway, and without a `msg` the toast shows a general text.
  answer({code: 0});
  expect(await fetch(gatewayApi.getUserInfo)).toBeUndefined();
  expect(toast).toHaveBeenCalledExactlyOnceWith('接口处理异常，未返回业务处理信息。');
  answer({code: 500, msg: '拒绝'});
  expect(await fetch(gatewayApi.getUserInfo, {}, {customMessage: true})).toBeUndefined();
  // Still the one call from before: `customMessage` has kept the second failure quiet.
  expect(toast).toHaveBeenCalledOnce();
});

it('leaves a user without rights to the host, without a word', async () => {
  // 814 is one of the gateway's `noRightsCodes`, which go to the event bus instead of a toast.
  const noRights = vi.spyOn(appEventBus, 'appNoAuth').mockImplementation(() => {});
  answer({code: 814, msg: '无权限'});
  expect(await fetch(gatewayApi.getUserInfo)).toBeUndefined();
  expect([noRights.mock.calls.length, toast.mock.calls.length]).toEqual([1, 0]);
});

it('rejects with the failure where that is the caller’s to tell', async () => {
  const send = vi.spyOn(planningAPI.getOpenId.backend, 'send').mockResolvedValueOnce({code: 0});
  const ask = () => fetchAPI(planningAPI.getOpenId, {data: {employeeId: 1}});
  // Here 0 means success, unlike for the gateway, and missing data becomes an empty object.
  expect(await ask()).toEqual({code: 0, data: {}});
  send.mockRejectedValueOnce(new Error('offline'));
  await expect(ask()).rejects.toThrow('offline');
});

it('asks the sales system beside the other systems, in tests, too', () => {
  vi.spyOn(DebugSettings, 'getDebugSwitch').mockReturnValue(true);
  const systems = RequestProxy.getAllProxies().filter(({title}) => title.startsWith('大客'));
  for (const isProduction of [true, false]) {
    for (const system of systems) system.setApiSwitch(isProduction);
    const host = accounts.address('').replace('/apps/dornick/backend', '');
    // The expected address is built from the other system's host, so both must follow the switch
    // together.
    expect(sales.address('/x')).toBe(`${host}/apps/tamsk/request.ajax?path=/x`);
  }
});
