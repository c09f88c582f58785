import {byItself} from '@library/core/byItself';
import appEventBus from '@library/core/eventBus';
import axios, {AxiosError, type AxiosResponse, CanceledError, type InternalAxiosRequestConfig} from 'axios';
import {expect, it, vi} from 'vitest';
import {Toast} from 'vantel';
import {logger} from '../monitoring';
import {userInstance} from '../session';
import {BackendFailure, createPortalClient, requestCipher} from '.';

type Answer = {status?: number; statusText?: string; data?: unknown} | Error;

/** A back end that gives this answer; tells what reached it. */
function answerWith(answer: Answer) {
  const received: InternalAxiosRequestConfig[] = [];
  const adapter = async (config: InternalAxiosRequestConfig): Promise<AxiosResponse> => {
    received.push(config);
    if (answer instanceof Error) throw Object.assign(answer, {config});
    return {status: 200, statusText: '', headers: {'x-qz-logid': 'log1'}, config, data: undefined, ...answer};
  };
  vi.spyOn(logger, 'error').mockImplementation(() => {});
  vi.spyOn(logger, 'log').mockImplementation(() => {});
  return {
    backend: createPortalClient({adapter}),
    received,
  };
}

it.each<[string, unknown, unknown]>([
  ['data', {code: 0, data: {a: 1}}, {a: 1}],
  ['an empty list', {code: 0, data: []}, []],
  [
    'lists without their empty entries',
    {code: 0, data: {rows: [null, {a: 1}], none: [null, null], chart: [null, 2]}},
    {rows: [{a: 1}], none: [], chart: [null, 2]},
  ],
  ['the whole body when there is no data', {code: 0, data: 0}, {code: 0, data: 0}],
  ['a body without a code', [1, 2], [1, 2]],
  ['a text', 'ok', 'ok'],
  ['nothing', null, {}],
])('answers with %s', async (_what, data, payload) => {
  expect(await answerWith({data}).backend.get('/x')).toEqual(payload);
});

it.each<[string, Answer, object]>([
  ['a business failure', {data: {code: -101, message: '请先登录'}}, {code: -101, message: '请先登录'}],
  ['a code that is a text', {data: {code: '0', data: 1}}, {code: '0'}],
  ['a text in another field', {data: {code: 7, error_msg: '名称重复'}}, {message: '名称重复'}],
  ['401', {status: 401}, {message: '尚未登录,请登录后访问.'}],
  ['403', {status: 403}, {message: '请求的资源禁止访问.'}],
  ['404', {status: 404}, {message: '请求的资源不存在.'}],
  ['418 with a text', {status: 418, statusText: 'Teapot'}, {message: 'Teapot'}],
  ['418 without', {status: 418}, {message: '抱歉，系统异常(418).'}],
  ['503', {status: 503}, {message: '服务器异常。'}],
])('rejects with one clear failure: %s', async (_what, answer, failure) => {
  const {backend} = answerWith(answer);
  await expect(backend.post('/x')).rejects.toMatchObject(failure);
  expect(logger.error).toHaveBeenCalledOnce();
});

const lost = (timedOut: boolean) =>
  new AxiosError('Network Error', 'ERR_NETWORK', undefined, {status: 0, timedOut});

it.each([
  ['is lost', lost(false), [['网络异常，请检查连接']]],
  ['takes too long', lost(true), []],
  ['meets the page of a hotel', {data: ' <!doctype html>'}, [['网络异常，请重试']]],
  ['is called off', new CanceledError(), []],
])('tells the user when a connection %s, or not', async (_what, error, toasts) => {
  const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const {backend} = answerWith(error);
  await expect(backend.get('/x')).rejects.toBeInstanceOf(BackendFailure);
  // What the app asks by itself fails without a word.
  await expect(byItself(() => backend.get('/x'))).rejects.toBeInstanceOf(BackendFailure);
  expect(toast.mock.calls).toEqual(toasts);
});

it.each([
  ['a success', {data: {code: 0, data: 1}}],
  ['a lost answer', lost(false)],
])('keeps %s from the next user that came for the former one', async (_what, answer) => {
  const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const asked = answerWith(answer).backend.get('/x', {
    // The former one signs out while it is on its way.
    transformRequest: () => void appEventBus.resetStore(),
  });
  await expect(asked).rejects.toMatchObject({kind: 'cancelled'});
  expect(toast).not.toHaveBeenCalled();
});

it('gives a user the answer that comes after the end of his session, as his pages stay open', async () => {
  void userInstance.setToken('former');
  const transformRequest = () => userInstance.endSession();
  expect(await answerWith({data: {code: 0, data: 1}}).backend.get('/x', {transformRequest})).toBe(1);
});

it('encrypts the parameters that have a JSON text, and leaves uploads as they are', async () => {
  vi.spyOn(requestCipher, 'aesEncrypt').mockImplementation(text => `sealed ${text}`);
  const {backend, received} = answerWith({data: {}});
  const form = new FormData();
  await backend.post('/x', {name: '张', missing: undefined, page: 1}, {encryptedParameters: true});
  await backend.get('/x?name=a&page=1', {encryptedParameters: true});
  await backend.post('/x', form, {encryptedParameters: true});

  const modes = received.map(({headers}) => headers.get('Decrypt-Env-Mode'));
  expect(modes).toEqual(['sealed false', 'sealed false', 'sealed true']);
  expect(JSON.parse(received[0]?.data)).toEqual({name: 'sealed "张"', page: 'sealed 1'});
  expect(decodeURIComponent(received[1]?.url ?? '')).toBe('/x?name=sealed "a"&page=sealed "1"');
  expect(received[2]?.data).toBe(form);
});

it('keeps the session to those clients that ask for it', async () => {
  const {received, backend} = answerWith({data: {}});
  await backend.get('/x');
  await backend.get('/x', {autoInjectAuthTokenHeader: false, autoInjectAppVersionHeader: false});
  const names = ['App-Portal-User-Session', 'App-Version', 'x-platform'];
  expect(received.map(({headers}) => names.map(name => headers.has(name)))).toEqual([
    [true, true, true],
    [false, false, false],
  ]);
  expect(axios.defaults.headers.common).not.toHaveProperty('App-Portal-User-Session');
});
