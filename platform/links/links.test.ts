import {expect, it, vi} from 'vitest';
import {Linking} from '.';

it.each([
  ['pordex3711://zorn_portal/open?page=MyPage', true],
  ['https://a.example', true],
  ['tel:123', true],
  ['javascript:alert(1)', false],
  ['data:text/html,x', false],
  ['', false],
])('link "%s": %s', async (url, opens) => {
  const open = vi.spyOn(globalThis, 'open').mockReturnValue(null);
  const own = vi.fn();
  const subscription = Linking.addEventListener('url', own);
  expect(await Linking.canOpenURL(url)).toBe(opens);
  if (!opens) await expect(Linking.openURL(url)).rejects.toThrow('No app opens');
  if (url.startsWith('http')) await Linking.openURL(url);
  if (url.startsWith('pordex')) await Linking.openURL(url);
  expect(open).toHaveBeenCalledTimes(url.startsWith('http') ? 1 : 0);
  expect(own.mock.calls).toEqual(url.startsWith('pordex') ? [[{url}]] : []);
  subscription.remove();
});

it("gives an iPhone's messages their text as it reads it", async () => {
  const assign = vi.fn();
  vi.stubGlobal('location', {assign});
  await Linking.openURL('sms:+86 138?body=%E6%82%A8%E5%A5%BD%3F');
  await Linking.openURL('tel:138');
  expect(assign.mock.calls).toEqual([['sms:+86 138&body=%E6%82%A8%E5%A5%BD%3F'], ['tel:138']]);
});
