import {it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it.each([
  ['lets the page below be used', false, '我的'],
  ['keeps the page below still with a mask', true, '首页'],
])('a toast %s', async (_what, mask, page) => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.page.evaluate(
    async covers =>
      void (await hostModule('vantel')).Toast.loading({content: '请稍候', duration: 0, mask: covers}),
    mask,
  );
  await phone.see('请稍候');
  const tab = await phone.tab('我的').boundingBox();
  await phone.page.touchscreen.tap((tab?.x ?? 0) + 20, (tab?.y ?? 0) + 20);
  await phone.page.evaluate(async () => (await hostModule('vantel')).Toast.remove());
  await phone.seeTab(page);
  await phone.page.waitForTimeout(200);
  await phone.seeTab(page);
});
