import {AppManager, RunCode} from '@platform/bundleLoader';
import {expect, it, vi} from 'vitest';
import {byItself} from '../byItself';
import {hostServices} from '../hostServices';
import {asyncLoadComponent} from './asyncLoadComponent';

it('restarts for a newer release when the user opens a page, not each time that the page tries again', async () => {
  vi.spyOn(AppManager, 'runComponentWithOption').mockImplementation(async (_key, _options, done) =>
    done({code: RunCode.newerRelease}),
  );
  const restart = vi.spyOn(hostServices, 'restart').mockResolvedValue(true);
  const load = () => asyncLoadComponent(['gone'], 'homepage');
  expect(await byItself(load)).toEqual({});
  expect(restart).not.toHaveBeenCalled();
  expect(await load()).toEqual({});
  expect(restart).toHaveBeenCalledOnce();
});
