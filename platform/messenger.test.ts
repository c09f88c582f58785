import {afterEach, expect, it, vi} from 'vitest';
import {openMessengerChat} from './messenger';
import {installedSettings} from './settings';

afterEach(() => void Object.assign(installedSettings, {messengerHost: undefined}));

it('lets the user touch once more where the browser has blocked the window of a chat', async () => {
  Object.assign(installedSettings, {messengerHost: 'http://localhost/messenger'});
  const answer = {code: 1, url: 'http://localhost/messenger/chat/7'};
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json(answer));
  vi.spyOn(globalThis, 'open').mockReturnValue(null);
  expect(await openMessengerChat('7')).toMatchObject({code: 1});
  const dialog = document.querySelector('dialog');
  expect(dialog?.textContent).toContain('浏览器阻止了新页面');
  dialog?.querySelector('button')?.click();
});
