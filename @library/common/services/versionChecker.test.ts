import {AppManager} from '@platform/bundleLoader';
import {Platform} from 'react-native';
import {expect, it, vi} from 'vitest';
import fetchCaller from '../http/clients';
import {versionChecker} from './versionChecker';

it('offers iPhones a newer version only once the server has it, and starts that', async () => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  vi.spyOn(fetchCaller, 'get').mockResolvedValue({platform_uniq_version: '99.0.0', download_url: '/a.apk'});
  const reload = vi.spyOn(AppManager, 'reload').mockReturnValue();
  const serve = vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('<p>'));
  expect(await versionChecker.checkVersion()).toEqual({canUpdate: false});
  await expect(versionChecker.loadNewerVersion()).rejects.toThrow();
  expect(reload).not.toHaveBeenCalled();

  serve.mockImplementation(async () => new Response('<script type="module" src="/newer.js"></script>'));
  expect(await versionChecker.checkVersion()).toEqual({canUpdate: true});
  await versionChecker.loadNewerVersion();
  expect(reload).toHaveBeenCalledOnce();
});
