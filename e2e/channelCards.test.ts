import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});
const {seeIn} = phone;

const begin = async (group: string) => {
  await phone.start(1000002);
  await phone.page.getByText('我知道了').click();
  await phone.page.getByText(group, {exact: true}).first().click();
};

it('shows what is spent on native ads beside other departments, and leads to those who spend it', async () => {
  const {page} = phone;
  await begin('消耗');
  const card = await phone.comeTo('竞价原生广告');
  await seeIn('竞价原生广告', '2,812.2万昨日消耗203.06万昨日环比+17.77%');
  await card.getByRole('tab', {name: '下载'}).click();
  await seeIn('竞价原生广告', '1,406.1万');

  await card.getByRole('button', {name: '查看'}).click();
  await page.getByText('向上对标').last().click();
  await page.getByText('同级对标').last().click();
  await page.frameLocator('iframe').last().getByText('区域业务部').waitFor();
  await page.getByRole('tab', {name: '表格'}).last().click();
  await phone.see('流量业务与新媒体生态合作渠道商业化运营管理第一中心');
  await page.getByText('取消', {exact: true}).click();

  await card.getByRole('button', {name: '详情'}).click();
  await phone.seePage('竞价原生广告详情');
  await phone.see('1,001.88万');
});

it('shows whose brand advertising costs what, as searched for and sorted on both sides', async () => {
  const {page} = phone;
  await begin('业务线');
  await phone.comeTo('品牌产品消耗');
  await seeIn('品牌产品消耗', '3,374.64万消耗环比+23.65%');
  const card = await phone.comeTo('品牌业绩');
  await card.getByRole('button', {name: '详情'}).click();
  await phone.see('启航代理12');
  await page.getByPlaceholder('请输入名称').fill('启航代理0');
  await expect.poll(() => page.getByText('启航代理12').count()).toBe(0);
  const names = page.getByRole('button', {name: /^启航代理\d+$/});
  expect(await names.first().textContent()).toBe('启航代理01');
  await page.getByText('本月消耗').click();
  await expect.poll(() => names.first().textContent()).toBe('启航代理02');
  await page.getByRole('tab', {name: '客户'}).last().click();
  await phone.see('暂无数据');
  await page.getByPlaceholder('请输入名称').fill('');
  await phone.see('渠道客户001');
});

it("shows a frame's claims over the whole screen, however the phone is held, and their search again after that", async () => {
  const {page} = phone;
  await begin('任务');
  await phone.comeTo('框架认领');
  await seeIn('框架认领', '签框金额54.87亿');
  await page.getByRole('button', {name: '2024年度框架政策的认领'}).click();
  await phone.see('启航代理02');
  await page.getByPlaceholder('请输入名称').fill('启航代理1');
  await expect.poll(() => page.getByText('启航代理02').count()).toBe(0);
  await page.getByText('全屏', {exact: true}).click();
  await phone.see('启航代理12');
  expect(await page.getByPlaceholder('请输入名称').count()).toBe(0);

  const runsAcross = async (name: string) => {
    const {width = 0, height = 0} = (await phone.text(name).boundingBox()) ?? {};
    return width > height;
  };
  expect(await runsAcross('启航代理12')).toBe(false);
  await page.setViewportSize({width: 844, height: 390});
  await expect.poll(() => runsAcross('启航代理12')).toBe(true);
  await phone.text('启航代理12').click();
  await phone.see('我知道了');
  expect(await runsAcross('我知道了')).toBe(true);
  await page.setViewportSize({width: 390, height: 844});
  await expect.poll(() => runsAcross('我知道了')).toBe(false);
  await phone.text('我知道了').click();

  await page.getByRole('button', {name: '退出全屏'}).click();
  await expect.poll(() => page.getByPlaceholder('请输入名称').inputValue()).toBe('启航代理1');
  await phone.see('启航代理12');
  expect(phone.asked('/frame/amount/claim')).toHaveLength(2);
});

it('lets choose something else while a card is loading, in the room that it had', async () => {
  await begin('业务线');
  const card = await phone.comeTo('搜索');
  const height = async () => (await card.boundingBox())?.height;
  await card.frameLocator('iframe').getByText('渠道业务部').waitFor();
  const before = await height();
  await phone.tell('faults', {path: '/appMetrics/search', delay: 3000, times: 2});
  await card.getByText('自运营', {exact: true}).click();
  await card.getByText('加载中...').first().waitFor();
  expect(await height()).toBe(before);
  await card.getByText('非自运营', {exact: true}).click({timeout: 1000});
});

it('marks the tab that was pressed, also where titles stand alone', async () => {
  const {page} = phone;
  await page.emulateMedia({reducedMotion: 'no-preference'});
  await begin('业务线');
  const card = await phone.comeTo('搜索');
  const colourOf = (title: string) =>
    card.getByText(title, {exact: true}).evaluate(shown => getComputedStyle(shown).color);
  const [marked, other] = [await colourOf('搜索总览'), await colourOf('搜索分析')];
  expect(marked).not.toBe(other);
  await card.getByRole('tab', {name: '搜索分析'}).click();
  await expect.poll(() => colourOf('搜索分析')).toBe(marked);
  expect(await colourOf('搜索总览')).toBe(other);
});
