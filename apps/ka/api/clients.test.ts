import {Toast} from 'vantel';
import appEventBus from '@library/core/eventBus';
import {logger} from '@library/common/monitoring';
import type {AxiosResponse} from 'axios';
import {beforeEach, expect, it, vi} from 'vitest';
import {fetch, gateway, type GatewayCallbacks, gatewayApi} from './gateway';
import {fetchAPI, planningAPI} from './planning';

let exchange = vi.spyOn(gateway, 'exchange');
const answer = (data: unknown) => exchange.mockResolvedValueOnce({status: 200, data} as AxiosResponse);

beforeEach(() => {
  vi.spyOn(logger, 'error').mockImplementation(() => {});
  exchange = vi.spyOn(gateway, 'exchange');
});

it('tells callers in their order how a request went, and lets none of them undo a success', async () => {
  const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const told: unknown[] = [];
  const callbacks: GatewayCallbacks = {
    success: data => {
      told.push(data);
      throw new Error('of the caller');
    },
    error: text => told.push(text),
    complete: () => told.push('complete'),
    afterReceive: text => told.push(['after', text]),
  };
  answer({code: 200, data: null});
  expect(await fetch(gatewayApi.checkOut, {}, callbacks)).toMatchObject({code: 200, data: {}});
  expect(told.splice(0)).toEqual([{}, 'complete', ['after', undefined]]);

  answer({code: 0});
  expect(await fetch(gatewayApi.checkOut, {}, callbacks)).toBeUndefined();
  const text = '接口处理异常，未返回业务处理信息。';
  expect(told.splice(0)).toEqual([text, ['after', text], 'complete']);
  expect(toast).toHaveBeenCalledExactlyOnceWith(text);

  answer({code: 500, msg: '拒绝'});
  await fetch(gatewayApi.checkOut, {}, {...callbacks, customMessage: true});
  expect(told[0]).toBe('拒绝');
  expect(toast).toHaveBeenCalledOnce();
});

it('leaves a user without rights to the host, without a word', async () => {
  const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const noRights = vi.spyOn(appEventBus, 'appNoAuth').mockImplementation(() => {});
  answer({code: 814, msg: '无权限'});
  expect(await fetch(gatewayApi.getUserInfo)).toBeUndefined();
  expect([noRights.mock.calls.length, toast.mock.calls.length]).toEqual([1, 0]);
});

it('puts what is asked for last into the address', async () => {
  answer({code: 200});
  const options = {method: 'get', data: {a: 1}, queryData: {b: 2, path: '/other/'}} as const;
  await fetch(gatewayApi.getCost, options);
  expect(exchange.mock.lastCall?.[0]).toMatchObject({
    method: 'GET',
    path: '?a=1&b=2&path=%2Fdaily_report%2Fcard%2Frelate%2Fcost%2F',
  });
});

it('rejects with the failure where that is the caller’s to tell', async () => {
  const {backend} = planningAPI.getOpenId;
  vi.spyOn(backend, 'send').mockResolvedValueOnce({code: 0});
  expect(await fetchAPI(planningAPI.getOpenId, {data: {employeeId: 1}})).toEqual({code: 0, data: {}});
});
