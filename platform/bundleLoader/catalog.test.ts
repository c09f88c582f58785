import {expect, it, vi} from 'vitest';
import {knownBundles} from './catalog';

it('knows no hot update that was made for another release', async () => {
  const update = {name: 'crm', bundle_version: '2', source_from: 'wystan'};
  const hot = {
    crm: {...update, apply_common_hash: '0.1.0'},
    ka: {...update, name: 'ka', apply_common_hash: __APP_VERSION__},
  };
  vi.stubGlobal('fetch', async () => Response.json({builtin: {}, hot}));
  expect(await knownBundles()).toEqual({builtin: {}, hot: {ka: hot.ka}});
});
