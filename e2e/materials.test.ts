import {expect, it} from 'vitest';
import {isSafari, takePhone} from './phone';

const phone = takePhone();
const {button, text} = phone;

const open = (routeName: string, params: object) =>
  phone.open({appKey: 'marketing_service', routeName, params});
const web = () => phone.page.frameLocator('iframe').last();
/** What was kept of the latest share. */
const latestShare = () => phone.asked('/common/create/kv/object').at(-1)?.body as {params: object};

it('leads a customer from a shared material to its page, and back to who shared it', async () => {
  const {page} = phone;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await phone.start(1000011);
  await phone.seeTab('首页');
  await open('MaterialDetail', {id: '310000'});
  await button('立即分享').click();
  await phone.see('请选择此次分享的客户');
  await button('微信好友').click();
  await phone.readShared('微信');
  expect(latestShare().params).toMatchObject({v: '310000', m: 1000011, g: 'wf9c', vt: '晨光美妆投放复盘'});
  await button('好的').click();

  await button('推荐话术').click();
  await button('复制话术并分享').click();
  await button('复制链接').click();
  await phone.see('链接复制成功');
  const customer = await page.context().newPage();
  await customer.goto(await page.evaluate(() => navigator.clipboard.readText()));
  await customer.getByText('王芳 分享给您').waitFor();
  await customer.close();

  // With a page of its own for a code.
  await open('MaterialDetail', {id: '310004'});
  await web().getByText('电话咨询').click();
  await button('立即分享').click();
  await button('生成海报').click();
  const poster = page.getByLabel('海报').locator('img');
  await expect.poll(() => poster.evaluate((img: HTMLImageElement) => img.naturalWidth)).toBeGreaterThan(300);
});

it('opens a report signed in, shares it and goes back, and hands on an authority letter', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  const report = {url: `${phone.pagesUrl}/learning/report`, title: '晨光报告'};
  await open('ShareReport', {...report, preview: '1'});
  await web().getByText('晨光美妆经验报告').waitFor();
  expect(await phone.isSignedIn(web())).toBe(true);
  await phone.pressBack();
  await phone.seeTab('首页');
  await open('ShareReport', report);
  expect(await phone.readShared('微信')).toContain(report.url);
  await phone.seeTab('首页');

  await phone.tab('消息').click();
  await text('授权中心').click();
  await text('立即分享').click();
  await button('企业微信').click();
  const letter = `${phone.pagesUrl}/authLetter/60001`;
  // The share sheet gets the letter itself, as no other app than the messengers opens their mini-programs.
  const inProgram = (page: string) =>
    isSafari ? letter : `pages/authLetter/${page}?url=${encodeURIComponent(letter)}`;
  expect(await phone.readShared('企业微信')).toContain(inProgram('index.html'));
  await button('个人微信').click();
  expect(await phone.readShared('微信')).toContain(inProgram('index'));
});

it('finds a material, and the customer for whom it is shared', async () => {
  const {page} = phone;
  const search = async (placeholder: string, keyword: string) => {
    const field = page.getByPlaceholder(placeholder).filter({visible: true}).last();
    await field.fill(keyword);
    await field.press('Enter');
  };
  await phone.start(1000011);
  await phone.seeTab('首页');
  await open('ContentSearch', {});
  await search('请输入', '晨光');
  await button('更多营销宝典').click();
  await search('请输入', '复盘');
  await button('晨光美妆投放复盘').click();

  await button('立即分享').click();
  await button('请选择此次分享的客户').click();
  await phone.see('客户总计 45 个');
  await text('审批状态').click();
  await page.getByRole('checkbox', {name: '审批中'}).filter({visible: true}).click();
  await button('确定').click();
  await phone.see('客户总计 11 个');
  await button('搜索').click();
  await search('搜索我的客户', '60005');
  await text('美妆客户05').click();
  await button('微信好友').click();
  await phone.readShared('微信');
  expect(latestShare().params).toMatchObject({v: '310000', customerId: 60005});
  await button('好的').click();

  await phone.pressBack();
  await phone.pressBack();
  await button('清除').click();
  await phone.see('最近搜索');
  expect(await page.getByRole('button', {name: /^(复盘|晨光)$/}).allTextContents()).toEqual(['复盘', '晨光']);

  await open('MaterialsSearch', {activeTab: '6'});
  await phone.see('暂无搜索历史');
  await search('请输入', '晨光');
  await phone.see('晨光美妆投放复盘 2');
  await page.getByRole('tab', {name: '视频'}).click();
  await text('行业案例').click();
  await phone.see('晨光美妆素材选题');
});
