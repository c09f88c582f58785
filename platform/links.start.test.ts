import {expect, it, vi} from 'vitest';

it("opens a map app by the name that it has on iPhones, if the installation lists the Android phones' one", async () => {
  document.head.innerHTML =
    '<script id="settings" type="application/json">{"installedApps": ["androidamap:"]}</script>';
  const {Linking} = await import('./links');
  const assign = vi.fn();
  vi.stubGlobal('location', {assign});
  for (const link of ['route?dev=0&dname=A', 'poi?sourceApplication=a&keywords=B&dev=0']) {
    expect(await Linking.canOpenURL(`androidamap://${link}`)).toBe(true);
    await Linking.openURL(`androidamap://${link}`);
  }
  expect(assign.mock.calls).toEqual([
    ['iosamap://path?dev=0&dname=A'],
    ['iosamap://poi?sourceApplication=a&name=B&dev=0'],
  ]);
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
