import {beforeEach, expect, it, vi} from 'vitest';
import {AppManager, type RunCallback, RunCode} from '.';
import {currentBundles, forgetCatalog, knownBundles} from './catalog';

beforeEach(forgetCatalog);

it('knows no hot update that was made for another release', async () => {
  const update = {name: 'crm', bundle_version: '2', source_from: 'wystan'};
  const hot = {
    crm: {...update, apply_common_hash: '0.1.0'},
    ka: {...update, name: 'ka', apply_common_hash: __APP_VERSION__},
  };
  vi.stubGlobal('fetch', async () => Response.json({builtin: {}, hot}));
  expect(await knownBundles()).toEqual({builtin: {}, hot: {ka: hot.ka}});
});

const listOf = (apply_common_hash: string) => ({
  builtin: {crm: {name: 'crm', bundle_version: '1', source_from: 'app', apply_common_hash}},
  hot: {},
});

it('learns of a newer release at the first opening after it, though it has read the list before', async () => {
  const answer = vi.fn(async () => Response.json(listOf(__APP_VERSION__)));
  vi.stubGlobal('fetch', answer);
  await knownBundles();
  answer.mockImplementation(async () => Response.json(listOf('99.0.0')));
  const result = await new Promise<Parameters<RunCallback>[0]>(resolve =>
    AppManager.runAppWithOption('crm', {}, resolve),
  );
  expect(result.code).toBe(RunCode.newerRelease);
});

it('opens apps by the list that it knows while the network is gone or slow', async () => {
  vi.stubGlobal('fetch', async () => Response.json(listOf(__APP_VERSION__)));
  await knownBundles();
  for (const answer of [Promise.reject(new TypeError('offline')), new Promise(() => {})]) {
    vi.stubGlobal('fetch', () => answer);
    expect(await currentBundles()).toEqual(listOf(__APP_VERSION__));
  }
});
