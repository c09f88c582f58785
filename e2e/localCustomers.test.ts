import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('asks a merchant for his consent once, however often it is tapped, and shows what is left', async () => {
  await phone.start(1000033);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life_innovation', routeName: 'CustomerManage'});
  await phone.button('发送代运营授权(2/3)').dblclick();
  await phone.see('发送代运营授权成功，剩余1次操作权限');
  await phone.see('发送代运营授权(1/3)');
  expect(phone.asked('/agency-operation/send/')).toHaveLength(1);

  await phone.text('合作客户').click();
  await phone.button('客户归属').click();
  await phone.text('我的客户').click();
  await phone.page.getByRole('button', {name: 'POI门店'}).first().click();
  await phone.see('亚运村店');
  expect(phone.asked('/cooperationCustomerList').at(-1)?.body).toEqual({
    customerTagCodes: [],
    onlyMyCooperationCustomer: true,
    pageNumber: 1,
    pageSize: 30,
  });
});
