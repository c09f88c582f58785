import {settings} from '@library/common/config';
import {appStorage} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {globalApiConfig, placeOfToolkit} from './globalApiConfig';

const KEY = 'custom-debug-store';
const selected = async () => (await globalApiConfig.getApiConfig())?.host;

it('asks where a tester says, remembers it beside what others keep, and goes back to the first place', async () => {
  await appStorage.setItem(KEY, JSON.stringify({theme: 'dark', apiConfigs: [null]}));
  expect(await placeOfToolkit()).toBeUndefined();

  await globalApiConfig.addApiConfig({name: '分支', host: 'https://branch.example', apiPrefix: '/v2'});
  expect(await placeOfToolkit()).toEqual({root: 'https://branch.example/v2', timeout: 15_000});
  const stored = JSON.parse((await appStorage.getItem(KEY)) ?? '');
  expect(stored.theme).toBe('dark');
  expect(stored.apiConfigs.map((one: {selected: boolean}) => one.selected)).toEqual([false, false, true]);

  await globalApiConfig.setApiConfig({host: settings.salesToolsTestHost});
  expect(await selected()).toBe(settings.salesToolsTestHost);
  await globalApiConfig.deleteApiConfig({name: '分支', host: 'https://branch.example'});
  expect(await globalApiConfig.getApiConfigs()).toHaveLength(2);
  expect(await selected()).toBe(settings.salesToolsHost);
});

it('asks at another place for as long as it runs when the phone can keep nothing', async () => {
  vi.spyOn(appStorage, 'setItem').mockRejectedValue(new Error('full'));
  await globalApiConfig.addApiConfig({host: 'https://branch.example'});
  expect(await selected()).toBe('https://branch.example');
});
