import {expect, it, vi} from 'vitest';

it('opens a map app on iPhones, if the installation lists it as Android phones call it', async () => {
  document.head.innerHTML =
    '<script id="settings" type="application/json">{"installedApps": ["androidamap:"]}</script>';
  vi.doMock('./whichPhone', () => ({isIPhone: true}));
  const {Linking} = await import('./links');
  const assign = vi.fn();
  vi.stubGlobal('location', {assign});
  const answers = ['iosamap://path', 'androidamap://route'].map(Linking.canOpenURL);
  expect(await Promise.all(answers)).toEqual([true, false]);
  await Linking.openURL('iosamap://path?dname=A');
  expect(assign.mock.calls).toEqual([['iosamap://path?dname=A']]);
});

it('opens web pages by a link on the home screen of an iPhone, where `open` gives no window, and only in a tap', async () => {
  vi.unstubAllGlobals();
  vi.resetModules();
  vi.doMock('./whichPhone', () => ({isInstalled: true, isIPhone: true}));
  const {Linking} = await import('./links');
  const followed = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue();
  const activation = {isActive: false};
  Object.assign(navigator, {userActivation: activation});
  await Linking.openURL('https://a.example/');
  expect(followed).not.toHaveBeenCalled();
  activation.isActive = true;
  [...document.querySelectorAll('button')].find(({textContent}) => textContent === '打开')?.click();
  expect(followed.mock.contexts).toMatchObject([{href: 'https://a.example/', target: '_blank'}]);
});
