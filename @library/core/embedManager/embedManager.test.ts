import {AppManager, RunCode} from '@platform/bundleLoader';
import {act, renderHook} from '@testing-library/react';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {byItself} from '../byItself';
import {hostServices} from '../hostServices';
import {asyncLoadComponent, useAsyncLoadComponent} from './asyncLoadComponent';
import {registerComponent} from './registry';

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

it('shows what an app lends once the network is back', async () => {
  const run = vi.spyOn(AppManager, 'runComponentWithOption');
  run.mockImplementation(async (_key, _options, done) => done({code: RunCode.failed}));
  const {result} = renderHook(() => useAsyncLoadComponent(['letters'], 'SystemMessagePage'));
  expect(result.current).toEqual({components: {}, isLoading: true});
  await act(async () => {});
  expect(result.current).toEqual({components: {}, isLoading: false});
  const component = () => null;
  run.mockImplementation(async (appAuthCode, _options, done) => {
    registerComponent('SystemMessagePage', {appAuthCode, componentCode: 'letter', component});
    done({code: RunCode.ran});
  });
  await act(async () => retryFailedLoads());
  expect(result.current).toEqual({components: {letter: component}, isLoading: false});
});

it('waits no longer for an app that this version lacks', async () => {
  const run = vi.spyOn(AppManager, 'runComponentWithOption');
  run.mockImplementation(async (_key, _options, done) => done({code: RunCode.missing}));
  const {result} = renderHook(() => useAsyncLoadComponent(['newer'], 'homepage'));
  expect(result.current.isLoading).toBe(true);
  await act(async () => {});
  expect(result.current.isLoading).toBe(false);
});
