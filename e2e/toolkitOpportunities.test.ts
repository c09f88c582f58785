import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {text, button} = phone;

it('follows up the visitors of an opportunity, and lets another one speak for it', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'OpportunityList'});
  await text('晨光美妆').last().click();
  await phone.see('商机详情');

  await button('添加跟进').last().click();
  await phone.see('跟进客户');
  await text('徐雯').last().click();
  await phone.see('选择跟进客户');
  await text('唐宁').last().click();
  await phone.page.getByLabel('跟进记录').fill('约好下周见面');
  await button('保存').last().click();
  await phone.page.getByRole('tab', {name: '跟进记录'}).click();
  await phone.see('约好下周见面');
  // The page scrolls through the whole tab.
  await phone.page.mouse.move(195, 600);
  await phone.page.mouse.wheel(0, 9000);
  await expect.poll(async () => (await button('加载更多').boundingBox())?.y).toBeLessThan(800);
  expect(phone.asked('/clue/log/add/').at(-1)?.body).toEqual(
    expect.objectContaining({clueId: 8007, content: '约好下周见面'}),
  );

  await phone.page.getByRole('tab', {name: '客户信息'}).click();
  await button('设为默认').click();
  await phone.see('操作成功');
  await phone.see('13900008007');
  await button('联系客户').last().click();
  await phone.see('您可以通过以下方式联系客户');
  await text('发短信').click();
  await phone.see('选择手机号');
  await phone.see('+86 13900008007');
});

it("adds a phone to those of an opportunity's customer, and offers it in the list", async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'OpportunityList'});
  await text('美妆客户02').click();
  await phone.see('13900008009');
  await button('编辑').last().click();
  await text('添加手机号').click();
  await phone.page.getByLabel('手机号1', {exact: true}).fill('13800008009');
  await button('保存').last().click();
  await phone.see('13800008009');
  await phone.see('13900008009');
  await phone.pressBack();
  await phone.page
    .locator('div', {has: text('美妆客户02')})
    .filter({has: button('联系客户')})
    .last()
    .getByRole('button', {name: '联系客户'})
    .click();
  await text('拨打电话').click();
  await phone.see('+86 13800008009');
  await phone.see('+86 13900008009');
});

it('leads back from the opportunities and the radar who has no tab for them', async () => {
  await phone.start(1000012);
  await phone.page.getByRole('tab').first().waitFor();
  await phone.open({appKey: 'marketing_tools', routeName: 'OpportunityList'});
  await phone.seePage('商机');
  await phone.open({appKey: 'marketing_tools', routeName: 'CustomerTrends'});
  await button('我知道了').click();
  await phone.seePage('客户雷达');
  await button('返回').click();
  await phone.seePage('商机');
});
