import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

const press = (text: string) =>
  phone.page.getByText(text, {exact: true}).filter({visible: true}).last().click();

const sentTo = (path: string) => phone.sandbox.log().filter(one => one.path.endsWith(path));

it('checks in at a customer, and out again far away once the reason is noted', async () => {
  const context = phone.page.context();
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 39.916527, longitude: 116.397128});
  await phone.start(1000011);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'CheckManage'});

  await press('新建拜访');
  await phone.see('北京市东城区文华街1号');
  await press('拜访类型');
  await press('客户');
  await press('拜访对象');
  await press('美妆客户02');
  await phone.see('美妆客户02');
  await press('确定');
  await phone.see('签到成功');
  await phone.see('客户：美妆客户02');

  await context.setGeolocation({latitude: 39.926527, longitude: 116.397128});
  await phone.page.getByText('去签退').filter({visible: true}).first().click();
  const tooFar = phone.page.getByText('当前位置超出拜访位置750米范围，请备注原因');
  await tooFar.waitFor();
  await press('确定');
  await expect.poll(() => tooFar.count()).toBe(2);
  expect(sentTo('/sign_out/')).toEqual([]);
  await phone.page.getByPlaceholder('请填写拜访事由或拜访结果').fill('在客户的新店见面');
  await press('确定');
  await phone.see('签退成功');
  await expect.poll(() => phone.page.getByText('客户：美妆客户02').count()).toBe(0);
  expect(sentTo('/sign_out/')).toMatchObject([{body: {remark: '在客户的新店见面'}}]);

  await phone.open({appKey: 'ka', routeName: 'CheckOut', params: {id: 9105}});
  await phone.see('确认投放预算');
  await press('确定');
  await phone.see('签退失败');
});
