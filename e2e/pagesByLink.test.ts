import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {button} = phone;

const follow = (page: string) =>
  phone.page.evaluate(async link => {
    (await hostModule('@library/core/eventBus')).default.emit('GOTO_SCHEMA', link);
  }, `pordex3711://${page}`);

it.each([
  [
    1000011,
    [
      ['marketing_tools/LongPicture?imgUrl=constructor', '暂无长图'],
      ['marketing_tools/SelectCustomer?clueList=8001', '暂无数据'],
    ],
  ],
  [
    1000033,
    [
      ['local_life_innovation/AssitGroupPurchaseForm?subject=%7B%7D', '暂无数据'],
      ['local_life_innovation/AssitGroupPurchaseAduit', '暂无数据'],
    ],
  ],
] as const)('says on pages that a link gives too little that there is nothing (%i)', async (user, links) => {
  await phone.start(user);
  await phone.seeTab('首页');
  for (const [link, text] of links) {
    await follow(link);
    await phone.see(text);
    await phone.pressBack();
    await phone.seeTab('首页');
  }
});

it('makes no proposal for a link without an industry', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await follow('marketing_tools/GastrelProposalDetail?companyName=晨光');
  await phone.see('需要准备多少预算？');
  expect(phone.asked('/gastrel/proposal/')).toEqual([]);
  expect(await button('分享').count()).toBe(0);
});

it('saves a customer also where a link brings texts in place of callbacks', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await follow('marketing_tools/OpportunityDetail?opportunityId=8501&updateOpportunity=alert');
  await button('编辑').last().click();
  await phone.page.getByLabel('邮箱', {exact: true}).fill('new@customer.example');
  await button('保存').last().click();
  await phone.see('保存成功');
  await phone.seePage('商机详情');
  await phone.page.getByLabel('邮箱', {exact: true}).waitFor({state: 'detached'});
});
