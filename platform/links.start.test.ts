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
