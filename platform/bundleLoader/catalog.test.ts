import {expect, it, vi} from 'vitest';
import {AppManager, RunCode} from '.';
import {knownBundles, refreshCatalog} from './catalog';

it('knows no hot update that was made for another release', async () => {
  const update = {name: 'crm', bundle_version: '2', source_from: 'wystan'};
  const hot = {
    crm: {...update, apply_common_hash: '0.1.0'},
    ka: {...update, name: 'ka', apply_common_hash: __APP_VERSION__},
  };
  vi.stubGlobal('fetch', async () => Response.json({builtin: {}, hot}));
  expect(await knownBundles()).toEqual({builtin: {}, hot: {ka: hot.ka}});
});

it('opens apps at once by the list that it knows, and by the newest the next time', async () => {
  const answer = vi.fn(async () => Response.json({builtin: {}, hot: {}}));
  vi.stubGlobal('fetch', answer);
  await refreshCatalog();
  const open = () =>
    new Promise<number>(resolve => {
      void AppManager.runAppWithOption('crm', {}, ({code}) => resolve(code));
    });
  const crm = {name: 'crm', bundle_version: '1', source_from: 'app', apply_common_hash: '99.0.0'};
  answer.mockImplementation(async () => Response.json({builtin: {crm}, hot: {}}));
  expect(await open()).toBe(RunCode.missing);
  await refreshCatalog();
  answer.mockImplementation(() => new Promise(() => {}));
  expect(await open()).toBe(RunCode.newerRelease);
});
