import {once} from 'node:events';
import {createServer} from 'node:http';
import type {AddressInfo} from 'node:net';
import {expect, it} from 'vitest';
import {PASSWORD} from '../sandbox/world/people';
import {isSafari, takePhone} from './phone';

// Everywhere else one server plays the whole company, and nothing can get lost between its hosts.
const phone = takePhone({isInstalled: true});

it('works where the app, the back ends and the web pages of a company have hosts of their own', async () => {
  const {page} = phone;
  const context = page.context();
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 39.916527, longitude: 116.397128});
  await phone.start();
  await phone.signIn('zhang.wei');
  await phone.seeTab('首页');

  await phone.open({appKey: 'ostrel_app', routeName: 'OstrelMapPOI', params: {radius: 500}});
  await phone.see('20米');
  await page.locator('img.leaflet-tile-loaded').first().waitFor();
  await phone.see('示例地图');
  await phone.pressBack();

  const customer = {companyId: 5003, companyName: '味来食品', directCusNum: 12, exyInfoVO: null};
  await phone.open({appKey: 'ostrel_biz_app', routeName: 'CustomerDetail', params: {customer}});
  const chat = await phone.openLate(() => phone.button('联系陈晨').click());
  expect(await chat.locator('h1').textContent()).toBe('陈晨');
  await chat.close();

  const params = {url: `${phone.pagesUrl}/session`, withZornCookie: true};
  await phone.open({appKey: 'ostrel_app', routeName: 'OstrelCommonWebViewPage', params});
  await expect.poll(() => phone.isSignedIn(page.frameLocator('iframe').last())).toBe(true);
});

it('opens what stands on plain http in the browser, which shows it nowhere in the app', async () => {
  const {page} = phone;
  const server = createServer((_, response) => response.end('Sale'));
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const stranger = `http://stranger.localhost:${(server.address() as AddressInfo).port}`;
  const open = (url: string) =>
    phone.open({appKey: 'ostrel_app', routeName: 'OstrelCommonWebViewPage', key: url, params: {url}});
  const seeOutside = async (press: Promise<void>) => {
    const [opened] = await Promise.all([page.waitForEvent('popup'), press]);
    await opened.getByText('Sale').waitFor();
  };
  await phone.start(1000001);
  await phone.seeTab('首页');
  await open(`${phone.pagesUrl}/bridge`);
  const link = page.frameLocator('iframe').last().getByRole('link', {name: '第二页'});
  await link.evaluate((one, address) => one.setAttribute('href', address), stranger);
  await seeOutside(link.click());
  // Another page, because twice the same one would be a double tap.
  await open(`${stranger}/2`);
  await seeOutside(phone.text('在浏览器打开').click());
  server.close();
});

it("lets a partner in by the cookie of his sign-in, which also reaches the agencies' back end", async () => {
  const {page} = phone;
  const agree = () => page.getByRole('checkbox').filter({visible: true}).first().click();
  await phone.start();
  await agree();
  await phone.button('渠道一站式登录').click();
  await page.getByPlaceholder('请输入邮箱账号').fill('partner@agency.example');
  await page.getByPlaceholder('请输入密码').fill(PASSWORD);
  await agree();
  const [request] = await Promise.all([
    page.waitForRequest(/\/agency\/.*company-list/),
    (async () => {
      await phone.button('登录').click();
      await phone.tab('客户').click();
    })(),
  ]);
  // Safari tells no cookies.
  if (!isSafari) expect((await request.allHeaders())['cookie']).toContain('passport_session=');
});
