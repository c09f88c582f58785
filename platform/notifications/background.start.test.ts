import {expect, it, vi} from 'vitest';

it('opens the line again after the phone could not subscribe anew in the background', async () => {
  // Safari opens it in any case.
  vi.spyOn(navigator, 'vendor', 'get').mockReturnValue('Google Inc.');
  const {phoneSettings} = await import('../settings');
  const {connectPush} = await import('.');
  Object.assign(phoneSettings, {pushHost: '/push'});
  let line: AbortSignal | null | undefined;
  let held: object | null = null;
  let isHalted = false;
  vi.stubGlobal('fetch', async (url: string, {signal}: RequestInit) => {
    if (url.includes('/stream')) return new Promise(() => (line = signal));
    if (isHalted) throw new TypeError('halted');
    return Response.json({data: {publicKey: 'key'}});
  });
  const pushManager = {getSubscription: async () => held, subscribe: async () => (held = {})};
  const worker = {pushManager};
  vi.stubGlobal('PushManager', {});
  vi.stubGlobal('Notification', {permission: 'granted'});
  const serviceWorker = {
    register: async () => {},
    ready: Promise.resolve(worker),
    getRegistration: async () => worker,
  };
  Object.assign(navigator, {serviceWorker});
  const turn = async (state: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
    await new Promise(resolve => setTimeout(resolve, 20));
  };
  void connectPush({});
  await expect.poll(() => held).not.toBeNull();
  await turn('visible');

  // Another window has ended the subscription with its session.
  held = null;
  isHalted = true;
  await turn('hidden');
  expect(line?.aborted).toBe(true);
  await turn('visible');
  expect(line?.aborted).toBe(false);
});
