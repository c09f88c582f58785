import type {AxiosResponse, InternalAxiosRequestConfig} from 'axios';
import {expect, it, vi} from 'vitest';
import {createPortalClient, fetchCaller} from '../http';
import {openTirrelChatById} from './messenger';

function answerWith(data: unknown) {
  const adapter = async (config: InternalAxiosRequestConfig): Promise<AxiosResponse> => {
    expect(config.params).toEqual({salesId: 7});
    return {status: 200, statusText: '', headers: {}, config, data};
  };
  vi.spyOn(fetchCaller, 'get').mockImplementation(createPortalClient({adapter}).get);
}

it.each([
  ['an empty answer', {code: 0, data: ''}, {code: -2100}],
  ['nobody with an account', {code: -2100, message: '没有账号'}, {code: -2100, message: '没有账号'}],
  ['a former colleague', {code: -2101, message: '已离职'}, {code: -2101, message: '已离职'}],
  ["a refusal whose code is the app's own for an open chat", {code: 1}, {code: 0}],
])('opens no chat for %s', async (_who, answer, expected) => {
  const opened = vi.spyOn(globalThis, 'open');
  answerWith(answer);
  expect(await openTirrelChatById(7)).toMatchObject(expected);
  expect(opened).not.toHaveBeenCalled();
});

it('lets the user touch once more where the browser has blocked the window of a chat', async () => {
  answerWith({code: 0, data: 'ou_7'});
  const opened = vi.spyOn(globalThis, 'open').mockReturnValue(null);
  expect(await openTirrelChatById(7)).toEqual({code: 1});
  const dialog = document.querySelector('dialog');
  expect(dialog?.textContent).toContain('浏览器阻止了新页面');
  [...(dialog?.querySelectorAll('button') ?? [])].find(one => one.textContent === '打开')?.click();
  expect(opened).toHaveBeenCalledTimes(2);
  expect(opened.mock.lastCall?.[0]).toMatch(/\/client\/chat\/open\?openId=ou_7$/);
});
