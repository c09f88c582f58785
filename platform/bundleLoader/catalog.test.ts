import {expect, it, vi} from 'vitest';
import {hasNewerRelease, knownBundles, refreshCatalog} from './catalog';

it('knows no hot update that was made for another release', async () => {
  const update = {name: 'crm', bundle_version: '2', source_from: 'wystan'};
  const hot = {
    crm: {...update, apply_common_hash: '0.1.0'},
    ka: {...update, name: 'ka', apply_common_hash: __APP_VERSION__},
  };
  vi.stubGlobal('fetch', async () => Response.json({builtin: {}, hot}));
  expect(await knownBundles()).toEqual({builtin: {}, hot: {ka: hot.ka}});
});

const copy = (release: string) => ({
  name: 'crm',
  bundle_version: '1',
  source_from: 'app',
  apply_common_hash: release,
});

it.each([
  ['the start page of that release', '<script type="module" src="/assets/start-2.js"></script>', true],
  ['the same start page', '<script type="module" src="/assets/start-1.js"></script>', false],
  ['a sign-in page of the network', '<p>Welcome</p>', false],
])(
  'keeps the files of its own release when another one is listed, and knows of that by %s',
  async (_what, page, isNewer) => {
    const script = Object.assign(document.createElement('script'), {type: 'module'});
    script.setAttribute('src', '/assets/start-1.js');
    document.head.append(script);
    let release = __APP_VERSION__;
    vi.stubGlobal('fetch', async (url: string) =>
      url === '/' ? new Response(page) : Response.json({builtin: {crm: copy(release)}, hot: {}}),
    );
    await refreshCatalog();
    release = '99.0.0';
    expect(await refreshCatalog()).toEqual({builtin: {crm: copy(__APP_VERSION__)}, hot: {}});
    await new Promise(resolve => setTimeout(resolve, 10));
    expect(hasNewerRelease()).toBe(isNewer);
    release = __APP_VERSION__;
    await refreshCatalog();
    expect(hasNewerRelease()).toBe(false);
    script.remove();
  },
);
