import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const press = (text: string) => phone.text(text).click();

it('narrows the strategies of an industry, and counts a like on the card that the user comes back to', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'strategy_app', routeName: 'StrategyHomePage'});
  await phone.see('618大促');
  await press('策略类目');
  await phone.page.getByLabel('预算', {exact: true}).filter({visible: true}).last().click();
  await press('确认');
  await expect
    .poll(() => phone.asked('/strategy/list').at(-1)?.body)
    .toMatchObject({
      filter: {categoryList: [31, 32, 33, 34, 35]},
    });

  await press('晨光新品冷启动打法06');
  const like = phone.page.getByRole('button', {name: '点赞', exact: true}).filter({visible: true});
  await like.click();
  await like.filter({hasText: '86'}).waitFor();
  // A like of a similar strategy doesn't count for this one.
  await press('相关策略');
  await press('晨光达人直播打法02');
  await like.filter({hasText: '89'}).click();
  await like.filter({hasText: '90'}).waitFor();
  await phone.page.evaluate(() => history.back());
  await like.filter({hasText: '86'}).waitFor();
  await phone.page.evaluate(() => history.back());
  await phone.see('达人直播');
  // Likes, collections and shares.
  await phone.page
    .getByRole('button')
    .filter({hasText: /晨光新品冷启动打法06.*865540$/})
    .waitFor();
});

it('brings the next topic with a swipe to the left, and none while the page scrolls', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'strategy_app', routeName: 'StrategyHomePage'});
  const placeOf = async (topic: string) => (await phone.text(topic).boundingBox()) ?? {x: 0, y: 0};
  const left = async (topic: string) => Math.round((await placeOf(topic)).x);
  const swipe = async (by: {x?: number; y?: number}) =>
    phone.drag({x: 250, y: (await placeOf('达人直播')).y + 5}, by);
  // Once the page has come in.
  await phone.text('618大促').scrollIntoViewIfNeeded();
  const [first, second] = [await left('618大促'), await left('达人直播')];
  await swipe({x: 20, y: -90});
  // The page rolls on for a moment, and a finger would only stop it.
  await phone.page.waitForTimeout(1000);
  await phone.text('618大促').scrollIntoViewIfNeeded();
  expect(await left('618大促')).toBe(first);
  await swipe({x: -90, y: 5});
  await expect.poll(() => left('达人直播')).toBeLessThan(100);
  await swipe({x: 90});
  await expect.poll(async () => [await left('618大促'), await left('达人直播')]).toEqual([first, second]);
});

it('cuts the description of a topic after two whole lines', async () => {
  const description = '从预热到返场，每个阶段怎样分配预算、准备素材、衔接直播。'.repeat(3);
  const body = {code: 0, data: [{topicId: 1, topicName: '618大促', description}]};
  phone.sandbox.fail({path: '/strategy/topic/list', status: 200, body});
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'strategy_app', routeName: 'StrategyHomePage'});
  const lines = await phone
    .text(description)
    .evaluate(text => text.clientHeight / parseFloat(getComputedStyle(text).lineHeight));
  expect(lines).toBe(2);
});

it('keeps order and filters in another industry, and opens a topic with the strategies of its own', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'strategy_app', routeName: 'StrategyHomePage'});
  await press('综合排序');
  await press('按更新时间排序');
  await press('行业赛道');
  await press('护肤');
  await press('确认');
  await press('策略类目');
  await phone.page.getByLabel('预算', {exact: true}).filter({visible: true}).last().click();
  await press('取消');
  await phone.button('切换行业：美妆').click();
  await press('食品');
  await expect
    .poll(() => phone.asked('/strategy/list').at(-1)?.body)
    .toMatchObject({filter: {firstIndustry: [1902]}, orderBy: {orderByField: 'updateTime'}});
  expect(phone.asked('/strategy/list').at(-1)?.body).toHaveProperty('filter', {firstIndustry: [1902]});
  await press('年货节');
  await phone.seePage('策略专题');
  await expect
    .poll(() => phone.asked('/strategy/list').at(-1)?.body)
    .toMatchObject({filter: {topicId: 3, firstIndustry: [1902]}});
});

it('gives up a whole collection of which only a part has been loaded', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'strategy_app', routeName: 'StrategyCollect'});
  await press('批量操作');
  await press('全选');
  await phone.see('已选：25');
  await press('取消收藏');
  await phone.see('无数据, 快去收藏吧~');
});

it('gives up a whole collection also after a page that came empty', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'strategy_app', routeName: 'StrategyCollect'});
  await phone.see('晨光达人直播打法02');
  const body = {code: 0, data: {total: 25, items: []}};
  phone.sandbox.fail({path: '/strategy/list', status: 200, body});
  await phone.text('晨光素材迭代打法10').scrollIntoViewIfNeeded();
  await phone.see('没有更多了');
  phone.sandbox.heal();
  await press('批量操作');
  await press('全选');
  await phone.see('已选：25');
  await press('取消收藏');
  await phone.see('无数据, 快去收藏吧~');
});

it('keeps in the collection what the user has given up and collected again', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'strategy_app', routeName: 'StrategyCollect'});
  await press('晨光达人直播打法02');
  const star = (isSet: boolean) =>
    phone.page.getByRole('button', {name: '收藏', pressed: isSet}).filter({visible: true});
  await star(true).click();
  await star(false).waitFor();
  // Sooner, the second tap would count as part of a double tap.
  await phone.page.waitForTimeout(400);
  await star(false).click();
  await star(true).waitFor();
  await phone.page.evaluate(() => history.back());
  await phone.see('晨光达人直播打法02');
});

it.each([
  ['fail', {status: 500}],
  ['are no list', {status: 200, body: {code: 0, data: {}}}],
])('tells a lost start from missing rights: the industries %s', async (_what, answer) => {
  phone.sandbox.fail({path: '/strategy/industry/tree', ...answer});
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'strategy_app', routeName: 'StrategyHomePage'});
  await phone.see('加载失败');
  phone.sandbox.heal();
  await press('刷新');
  await phone.see('618大促');
});
