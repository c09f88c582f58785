import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

const press = (text: string) => phone.text(text).click();

it("shows an agency what its customers spend, and never one period's figures under another", async () => {
  await phone.start(2000001);
  await phone.tab('客户').click();
  await phone.see('渠道客户120');
  await phone.see('72,000.00');
  await press('今日数据');
  await press('过去3日数据');
  await phone.see('336,000.00');

  await press('渠道客户120');
  await phone.see('客户详情页');
  await phone.see('72,000.00');
  phone.sandbox.fail({path: '/company-list/history/', status: 500, body: {code: 1, msg: '服务繁忙'}});
  const choose = async (period: string) => {
    await phone.page.getByRole('radio', {name: period}).filter({visible: true}).click();
    await press('确定设置');
  };
  await press('今日数据');
  await choose('上月数据');
  await phone.see('加载失败');
  await phone.see('渠道客户120');
  expect(await phone.page.getByText('72,000.00').filter({visible: true}).count()).toBe(0);
  phone.sandbox.heal();
  await press('重试');
  await phone.see('2,880,000.00');
  await phone.see('2.50%');
});
