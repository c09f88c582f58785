import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {button, text} = phone;
const LIST = '/container/backend/app/material/v2/list';
const latestQuery = () => phone.asked(LIST).at(-1)?.body;

it('finds a material in the library and plays it, upright and sideways', async () => {
  const {page} = phone;
  await phone.start(1000011);
  await phone.tab('发现').click();
  for (const figure of ['3.5', '2', '6']) await phone.see(figure);
  await text('营销宝典').click();
  await button('晨光美妆投放复盘').waitFor();

  await text('筛选').click();
  await text('可对外').click();
  await text('视频').click();
  await text('确定').click();
  await expect
    .poll(latestQuery)
    .toMatchObject({menuCode: 'menu.discover1.yxbd', canShares: [1], contextTypes: [2]});
  await text('筛选').click();
  await text('重置').click();
  // Another order begins with its first rows, however far the list was scrolled.
  await button('晨光美妆投放复盘 3').scrollIntoViewIfNeeded();
  await text('推荐排序').click();
  await text('最多分享').click();
  await text('确定').click();
  await expect.poll(latestQuery).toMatchObject({canShares: [], contextTypes: [], orderClause: 'share_num'});
  await button('晨光美妆素材选题 2').waitFor();
  await expect.poll(async () => (await button('晨光美妆素材选题 2').boundingBox())?.y).toBeGreaterThan(50);

  await text('更多').click();
  await phone.seePage('精选专题');
  await button('618大促').click();
  await phone.seePage('专题：618大促');
  await button('晨光美妆投放复盘').click();

  const film = page.locator('video');
  const state = () =>
    film.evaluate((video: HTMLVideoElement) => ({
      time: video.currentTime,
      rate: video.playbackRate,
      isPaused: video.paused,
    }));
  /** Drags the knob by a part of the film, and tells where the film then is. */
  const dragKnob = async (by: {x?: number; y?: number}) => {
    const knob = await page.getByLabel('播放进度').boundingBox();
    if (!knob) throw new Error('There is no knob');
    await phone.drag({x: knob.x + knob.width / 2, y: knob.y + knob.height / 2}, by);
    return (await state()).time;
  };
  await button('播放').click();
  await button('暂停').click();
  const dragged = await dragKnob({x: 60});
  expect(dragged).toBeGreaterThan(20);
  await button('播放速度1.0X').click();
  await text('1.5X').click();
  await button('全屏').click();
  await expect.poll(state).toMatchObject({rate: 1.5, isPaused: false});
  // Safari rounds the time.
  expect((await state()).time).toBeGreaterThan(dragged - 1);
  // The knob stands at its place once the film's length is known.
  await expect.poll(() => page.getByLabel('播放进度').getAttribute('aria-valuenow')).not.toBe('0');
  expect(await dragKnob({y: 200})).toBeGreaterThan(dragged + 30);
  await phone.pressBack();
  await button('全屏').waitFor();
  expect(await state()).toMatchObject({rate: 1.5, isPaused: false});

  // Another page over the full screen, as from a message.
  await button('全屏').click();
  await button('退出全屏').waitFor();
  await phone.open({appKey: 'marketing_service', routeName: 'AllTopics', params: {}});
  await phone.seePage('精选专题');
  await expect.poll(state).toMatchObject({isPaused: true});
  await phone.pressBack();
  await button('播放').waitFor();
  expect((await state()).time).toBeGreaterThan(dragged + 30);
  await phone.pressBack();
  await phone.seePage('专题：618大促');
});

it('shows an auditor the materials that are published', async () => {
  await phone.start();
  await phone.signIn('reviewer');
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_service', routeName: 'PellumoLessons', params: {showTopics: true}});
  await button('晨光美妆投放复盘').waitFor();
  await phone.see('没有更多了');
});
