import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
/** The web page in front: those below stay open. */
const web = () => phone.page.frameLocator('iframe >> nth=-1');

it("leads from the tab with the day's analysis to a salesperson's own and back", async () => {
  await phone.start(1000001);
  await phone.tab('分析').click();
  await web().getByText('商业化-中国销售').waitFor();
  expect(await web().getByText('返回').count()).toBe(0);
  await web().getByRole('button', {name: '王芳'}).click();
  await web().getByRole('heading', {name: '王芳'}).waitFor();
  await web().getByText('返回').click();
  await web().getByRole('heading', {name: '商业化-中国销售'}).waitFor();
  // The audit is the department's, too.
  await web().getByRole('button', {name: '审核数据'}).click();
  await web().getByRole('button', {name: '审核规则'}).waitFor();
  expect(phone.asked('/analysis_site/daily').at(-1)?.query).toEqual({dept_id: '120293'});
  await web().getByText('返回').click();
  await web().getByRole('button', {name: '审核数据'}).waitFor();

  await phone.pressBack();
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'CompanyDetails', params: {company_id: 5001}});
  await web().getByText('返回').click();
  await phone.seeTab('首页');
});

it('leads from a company to its reports, and to the clue that one of them has brought', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'CompanyDetails', params: {company_id: 5001}});
  await web().getByText('写经营报告').click();
  await web().getByText('晨光美妆经营报告（草稿）').waitFor();
  await web().getByText('历史分享报告').click();
  await web().getByText('五月第一周经营报告').click();
  await web().getByText('晨光美妆经营报告', {exact: true}).waitFor();
  await phone.pressBack();
  await web().getByText('报告带来的线索').click();
  await phone.see('沈静');
});

it('exports what a page can export, and explains brands with a guide that gets no session', async () => {
  const {page} = phone;
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'BrandManagement'});
  await web().getByText('晨光集团').waitFor();
  await page.getByRole('button', {name: '导出'}).click();
  await web().getByText('品牌数据已导出').waitFor();
  await web().getByText('关闭导出').click();
  await page.getByRole('button', {name: '导出'}).click();
  await phone.see('导出失败');

  await web().getByText('数据说明').click();
  await expect
    .poll(() => page.getByText(/^业务.部：/).allTextContents())
    .toEqual(['业务一部：林青', '业务二部：何静', '业务三部：郑凯', '业务四部：周杰']);
  await page.getByText('功能介绍').click();
  await phone.seePage('品牌数据操作指引');
  await web().getByRole('heading', {name: '品牌数据操作指引'}).waitFor();
  const given = await web()
    .locator('body')
    .evaluate(() => {
      const {request, __sessionValue} = window as unknown as Record<string, any>;
      return [request.headers['app-portal-user-session'], request.query.zornToken, __sessionValue];
    });
  expect(given).toEqual([undefined, undefined, undefined]);
  await phone.pressBack();
  await phone.seePage('品牌监控分析');
  expect(await page.getByText('品牌数据说明').count()).toBe(0);
});

it('offers to load a page again in whose place an error came, with an arrow out', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  // The second time the address answers well as soon as the app asks it.
  await phone.tell('faults', {path: '/apps/brand_h5/companyDetails', status: 500, times: 3});
  await phone.open({appKey: 'ka', routeName: 'CompanyDetails', params: {company_id: 1}});
  await phone.seePage('客户经营分析');
  await phone.button('返回').waitFor();
  const refresh = async () => {
    if (await phone.button('刷新').isVisible()) await phone.button('刷新').click();
    return web().getByText('没有该公司').isVisible();
  };
  await expect.poll(refresh, {interval: 1000}).toBe(true);
});

it('keeps what was written on a page while the VPN is away, and then loads one that has failed', async () => {
  const leaveNetwork = async () => {
    await phone.loseNetwork();
    await phone.see('请连接内网');
    await phone.tell('portal/network', {innerNet: true});
  };
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'CompanyDetails', params: {company_id: 5001}});
  await web().getByText('返回').waitFor();
  await web()
    .locator('body')
    .evaluate(body => void body.append('写了一半'));
  // The page itself notices, too.
  await web()
    .locator('body')
    .evaluate(() => void (window as any).OstappJSBridge.call('onFEWebViewNetworkError'));
  await leaveNetwork();
  await web().getByText('写了一半').waitFor();
  await web().getByText('返回').click();
  await phone.seeTab('首页');

  await phone.tell('faults', {path: '/apps/brand_h5/companyDetails', status: 500, times: 2});
  await phone.open({appKey: 'ka', routeName: 'CompanyDetails', params: {company_id: 1}});
  await phone.button('刷新').waitFor();
  await leaveNetwork();
  await web().getByText('没有该公司').waitFor();
});
