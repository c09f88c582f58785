import {AppManager} from '@platform/bundleLoader';
import {appStorage} from '@platform/storage';
import {expect, it, vi} from 'vitest';
import {restartForUpdate} from './restart';

it('restarts also where the storage is full', async () => {
  vi.spyOn(appStorage, 'setItem').mockRejectedValue(new Error('QuotaExceededError'));
  const reload = vi.spyOn(AppManager, 'reload').mockReturnValue(undefined as never);
  await restartForUpdate();
  expect(reload).toHaveBeenCalledOnce();
});
