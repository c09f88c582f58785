import {expect, it, vi} from 'vitest';

it('opens a page that was asked for before the first screen was drawn', async () => {
  vi.stubGlobal('fetch', async () => Response.json({builtin: {}, hot: {}}));
  const {default: appEventBus} = await import('@library/core/eventBus');
  const {listenForNavigation} = await import('./navigation/listen');
  const {store} = await import('./store');
  listenForNavigation();
  expect(store.getState()).toMatchObject({nav: {currentName: 'LoginHome', index: 0}});

  appEventBus.appNavigate({appKey: 'ostrel_app', routeName: 'HomePage', isReset: true});
  await vi.waitFor(() => expect(store.getState()).toMatchObject({nav: {currentName: 'HomePage'}}));
});

it.each([
  ['PROD', true, false],
  ['PPE', true, true],
  ['TEST', false, false],
])('builds for the environment %s', async (environment, isProduction, isPreRelease) => {
  vi.stubEnv('OSTAPP_PLATFORM', 'android');
  vi.stubEnv('OSTAPP_APP_ENV', environment);
  vi.resetModules();
  const {
    default: hosts,
    API_HOST_PPE_SWITCH,
    DEV_CONFIG,
    PROD_CONFIG,
  } = await import('@library/common/config/hosts');
  expect(hosts).toBe(isProduction ? PROD_CONFIG : DEV_CONFIG);
  expect(API_HOST_PPE_SWITCH).toBe(isPreRelease);
});
