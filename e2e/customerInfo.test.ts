import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {text, button} = phone;
const update = () => phone.asked('/clue/update/').at(-1)?.body;

it('fills in what an opportunity needs, and tells what else stands in the way', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'CustomerTrends'});
  await button('我知道了').click();
  await phone.page.getByRole('tab', {name: '线索'}).click();
  const convert = phone.page
    .locator('div', {has: text('马丽')})
    .filter({has: button('联系客户')})
    .last()
    .getByRole('button', {name: '置为商机', exact: true});
  await convert.click();
  await button('填写客户资料').click();

  await phone.see('编辑客户资料');
  await text('请选择所在地').click();
  await text('广东省').click();
  await text('深圳市').click();
  await button('确定').last().click();
  await phone.see('广东省 - 深圳市');
  await phone.page.getByLabel('邮箱', {exact: true}).fill('ma@li');
  await button('保存').last().click();
  await phone.see('请输入正确的邮箱');
  await phone.page.getByLabel('邮箱', {exact: true}).fill('ma@li.example');
  const listed = phone.page.waitForResponse(/\/clue\/list\//);
  await button('保存').last().click();
  await (await listed).finished();
  expect(update()).toMatchObject({
    clueId: 8004,
    provinceId: 440_000,
    cityId: 440_300,
    email: 'ma@li.example',
  });

  await convert.click();
  await phone.see('无法创建商机，请确认所填写客户信息是否正确');
  await button('修改客户资料').click();
  await phone.see('编辑客户资料');
});

it('merges a customer into the opportunity that his company is already', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'marketing_tools', routeName: 'ClueDetail', params: {clueId: 8001}});
  await button('编辑').last().click();
  await phone.page.getByLabel('公司名称', {exact: true}).fill('晨光美妆');
  await button('保存').last().click();
  await phone.see('该线索的公司已被你置为商机，是否合并到已有商机？');
  await button('确定').click();
  await phone.see('线索详情');
  await phone.see('晨光美妆');
  expect(update()).toMatchObject({clueId: 8001, companyName: '晨光美妆', updateStrategy: 2});
});
