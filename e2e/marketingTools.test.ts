import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

/** What the page says of the home page's figures. */
const figures = (label: string) =>
  phone.page.getByLabel(new RegExp(`^${label} `)).evaluateAll(all => all.map(one => one.ariaLabel));

const pull = () => phone.drag({x: 200, y: 300}, {y: 300});

it('counts what is shared, and keeps its figures when a refresh fails', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools'});
  await phone.see('案例数据');
  await expect.poll(() => figures('今日浏览')).toEqual(['今日浏览 2', '今日浏览 11']);
  expect(phone.asked('/device/bind/')).toMatchObject([{body: {deviceId: expect.any(String)}}]);

  const shared = '/prod/tools/common/pages/cantleCase/index?scene=c%3D800003%26m%3D1000011';
  expect(await (await fetch(phone.url + shared)).text()).toContain('晨光美妆人群策略');
  await phone.tell('faults', {path: '/dashboard/clue/', status: 500, times: 1});
  await pull();
  await phone.see('刷新失败');
  expect(await figures('今日浏览')).toEqual(['今日浏览 2', '今日浏览 12']);
  expect(await figures('累计线索')).toEqual(['累计线索 31']);

  await pull();
  await phone.see('刷新成功');
});

it("shows a stranger's page under its own title, and the way out of the app", async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  const url = `${phone.pagesUrl.replace('localhost', '127.0.0.1')}/ads/800003`;
  await phone.open({appKey: 'marketing_tools', routeName: 'GeneralWebview', params: {url}});
  await phone.seePage('限时优惠 立即咨询');
  await phone.page.frameLocator('iframe[src*="/ads/"]').getByText('打开应用领取').waitFor();

  await phone.open({appKey: 'marketing_tools', routeName: 'Settings'});
  await phone.see('王芳 (1000011)');
  await phone.button('退出登录').click();
  await phone.page.getByText('SSO登录').waitFor();
});
