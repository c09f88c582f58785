import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

/** The home page's figures with this beginning, with their labels. */
const figures = (label: string) =>
  phone.page.getByLabel(new RegExp(`^${label}`)).evaluateAll(all => all.map(one => one.ariaLabel));

const pull = () => phone.drag({x: 200, y: 300}, {y: 300});

it('counts what is shared, and keeps its figures when a refresh fails', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools'});
  await phone.see('案例数据');
  await expect
    .poll(() => figures('今日'))
    .toEqual(['今日新增线索 2', '今日分享 1', '今日浏览 2', '今日分享 3', '今日浏览 11']);
  expect(await figures('累计')).toEqual([
    '累计线索 31',
    '累计分享 11',
    '累计浏览 27',
    '累计分享 23',
    '累计浏览 56',
  ]);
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

it('finds ad cases by word and region, and keeps one in a category', async () => {
  const {page} = phone;
  const lastSearch = () => phone.asked('/case/search/').at(-1)?.body;
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'CaseHub'});
  await phone.see('安全提醒');
  await phone.button('我知道了').click();

  await phone.button('全国').click();
  await phone.button('广东').click();
  await page.getByRole('radio', {name: '全部'}).click();
  await expect.poll(lastSearch).toMatchObject({city: ['广州', '深圳'], imageMode: '5,15', page: 1});
  const field = page.getByPlaceholder('请输入广告案例关键词');
  await field.fill('人群');
  await field.press('Enter');
  await expect.poll(lastSearch).toMatchObject({city: ['广州', '深圳'], keyword: '人群'});
  await field.click();
  await phone.button('人群').click();

  await phone.button('收藏 12').click();
  await phone.button('取消收藏 13').waitFor();
  await page.getByRole('checkbox', {name: '美妆'}).click();
  await phone.text('完成').click();
  await expect
    .poll(() => phone.asked('/case/tag/add/'))
    .toMatchObject([{body: {caseIdList: '[800003]', tagIdList: '[4171001]'}}]);

  await phone.button('取消收藏 13').click();
  await phone.see('取消收藏后，将不在我的收藏下展示。');
  await phone.button('我知道了').click();
  await phone.see('取消收藏成功');
  await phone.button('收藏 12').waitFor();
});

it('shows a case with its landing page, and tells the list of its star', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'CaseHub'});
  await phone.see('安全提醒');
  await phone.button('我知道了').click();
  await phone.text('晨光美妆人群策略').click();
  await phone.seePage('Cantle案例');
  const landingPage = phone.page.frameLocator('iframe[src*="/ads/800003"]');
  await landingPage.getByText('限时优惠').waitFor();

  await phone.button('收藏 12').click();
  await phone.button('编辑分类 >').waitFor();
  await phone.pressBack();
  await phone.see('海量广告');
  await phone.button('取消收藏 13').waitFor();

  const kept = {cantleCaseId: 806001, isFromCode: true, caseCategory: 4};
  await phone.open({appKey: 'marketing_tools', routeName: 'CaseHubItemDetail', params: kept});
  await phone.button('跳转Jintra').click();
  await phone.see('请您先安装Jintra');
  const gone = {cantleCaseId: 803099, isFromCode: true};
  await phone.open({appKey: 'marketing_tools', routeName: 'CaseHubItemDetail', params: gone});
  await phone.button('刷新').waitFor();
  await phone.seePage('口令收藏案例');
});

it('takes several favourites of a category out at once', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'MyCaseHub'});
  await phone.seePage('我的案例库(23)');
  await phone.button('食品').click();
  await expect.poll(() => phone.asked('/case/mine/').length).toBeGreaterThan(2);
  await phone.button('批量操作').click();
  await phone.button('取消收藏').click();
  await phone.see('请选择案例');
  await phone.page.getByRole('checkbox', {name: '全选'}).click();
  await phone.see('已选：10');
  await phone.button('取消收藏').click();
  await phone.button('我知道了').click();
  await phone.see('取消收藏成功');
  await phone.seePage('我的案例库(13)');
  await phone.button('汽车').click();
  await phone.see('暂无收藏案例');
});
