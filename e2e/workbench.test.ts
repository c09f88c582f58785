import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

const button = (name: string | RegExp) => phone.page.getByRole('button', {name}).filter({visible: true});
const webPage = () => phone.page.frameLocator('iframe').last();
const openWorkbench = async () => {
  await phone.page.getByText('我知道了').click();
  await phone.tab('工作台').click();
};

it('shows channel staff their tools in groups, and opens data boards with the session', async () => {
  await phone.start(1000002);
  await openWorkbench();
  await phone.see('数据看板');
  await phone.see('审批');
  expect(await button('赠款申请').count()).toBe(1);
  // The ninth stands on the group's own page.
  expect(await button('活动报名').count()).toBe(0);

  await button('代理商业绩').click();
  await phone.seePage('代理商业绩');
  await webPage().getByText('启航代理12').waitFor();
  await phone.pressBack();

  await button(/^申请 ?9项$/).click();
  await button('活动报名').click();
  await webPage().getByRole('button', {name: '提交'}).waitFor();
  expect(await phone.page.getByText(/^(批量导入|暂无数据)$/).count()).toBe(0);
});

it('tells a workbench that cannot be read from an empty one, and tries again', async () => {
  await phone.start(1000002);
  phone.sandbox.fail({path: '/channel/data_boards', status: 500, times: 1});
  await phone.tell('configuration/set', {channel_options_map: {}});
  await openWorkbench();
  await phone.see('获取数据失败');
  phone.sandbox.fail({path: '/channel/data_boards', body: {code: 0, data: []}, times: 1});
  await button('刷新').click();
  await phone.see('暂无数据');
  await phone.drag({x: 200, y: 300}, {y: 200});
  await phone.see('渠道消耗');
});

it("gives no stranger's page the session", async () => {
  await phone.start(1000002);
  await phone.seeTab('首页');
  const params = (host: string) => ({
    dataBoard: true,
    url: `${phone.pagesUrl.replace('localhost', host)}/channel?name=看板`,
  });
  const open = (host: string) =>
    phone.open({appKey: 'ostrel_biz_app', routeName: 'ChannelWebView', params: params(host)});
  await open('localhost');
  await webPage().getByRole('heading', {name: '看板'}).waitFor();
  expect(await phone.isSignedIn(webPage())).toBe(true);
  await phone.pressBack();
  await open('127.0.0.1');
  await webPage().getByRole('heading', {name: '看板'}).waitFor();
  expect(await phone.isSignedIn(webPage())).toBe(false);
});

it('lets a user say which phones he trusts, and tells the next user nothing of them', async () => {
  const {page} = phone;
  const devices = () =>
    button(/\d{4}-\d\d-\d\d \d\d:\d\d$/)
      .allTextContents()
      .then(texts => texts.map(text => text.replace(/(Android|iOS).*/, '')));
  const openDevices = async () => {
    await phone.tab('我的').click();
    await button('设备管理').click();
    await phone.seePage('设备管理');
  };
  const distrust = async () => {
    await button(/^办公室的平板/).click();
    await button('取消信任').click();
    await page.getByText('确认取消').click();
  };
  const atFirst = ['新设备本机已信任', '办公室的平板已信任', '旧手机'];

  await phone.start(1000001);
  await openDevices();
  await expect.poll(devices).toEqual(atFirst);
  await button(/^新设备/).click();
  await expect.poll(() => button('取消信任').isDisabled()).toBe(true);
  await phone.pressBack();

  phone.sandbox.fail({path: '/device/upsert', status: 500, times: 1});
  await distrust();
  await phone.see('网络异常');
  await phone.seePage('设备管理');
  expect(await devices()).toEqual(atFirst);

  await distrust();
  await phone.see('已取消信任设备【办公室的平板】');
  await expect.poll(devices).toEqual(['新设备本机已信任', '办公室的平板', '旧手机']);

  await phone.pressBack();
  await phone.signOut();
  await phone.signIn('guan.li');
  await openDevices();
  await expect.poll(devices).toEqual(atFirst);
});
