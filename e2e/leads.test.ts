import {beforeEach, expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

beforeEach(async () => {
  await phone.page.context().grantPermissions(['geolocation']);
  await phone.page.context().setGeolocation({latitude: 39.916527, longitude: 116.397128});
});

it('claims a lead out of a search, and shows it first among the own ones', async () => {
  await phone.start(1000033);
  await phone.text('线索管理').click();
  await phone.see('晨光米线国贸店');

  await phone.button('搜索').click();
  await phone.page.getByPlaceholder('请输入门店、品牌或商圈名称').fill('晨光');
  await phone.text('总计12个结果').click();
  await phone.see('共找到12条线索');
  const claims = phone.page.getByRole('button', {name: '认领', exact: true});
  await phone.inFront(claims).first().click();
  await phone.see('确定要认领线索“晨光米线国贸店”吗');
  await phone.button('确定').click();
  await phone.see('认领成功！\n请到线索私海查看');
  await phone.see('共找到11条线索');

  await phone.pressBack();
  await phone.pressBack();
  await phone.text('晨光米线国贸店').waitFor({state: 'detached'});
  await phone.text('线索私海').click();
  await phone.text('离我最近').click();
  await phone.text('最近认领').click();
  await phone.see('6-14 掉保');
  await phone.see('晨光米线国贸店');
  expect(phone.asked('/app/lead/bulkClaim').map(({body}) => body)).toEqual([{leadIds: [760_001]}]);
});

it('finds leads by a word in any of their names, and by a chip the same as before', async () => {
  await phone.start(1000033);
  await phone.text('线索管理').click();
  await phone.button('搜索').click();
  const field = phone.page.getByPlaceholder('请输入门店、品牌或商圈名称');
  await field.fill('国贸');
  await field.press('Enter');
  await phone.see('共找到17条线索');
  await phone.pressBack();
  await field.fill('晨光');
  await phone.text('总计12个结果').click();
  await phone.see('共找到12条线索');
  await phone.pressBack();
  await field.fill('');
  await phone.text('晨光米线').click();
  await phone.see('共找到12条线索');
});
