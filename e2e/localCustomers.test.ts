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
  await phone.page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await phone.button('复制').click();
  await phone.see('复制成功');
  expect(await phone.page.evaluate(() => navigator.clipboard.readText())).toBe('667200103');
  expect(phone.asked('/cooperationCustomerList').at(-1)?.body).toEqual({
    customerTagCodes: [],
    onlyMyCooperationCustomer: true,
    pageNumber: 1,
    pageSize: 30,
  });
});

it('shows below a search what was done there', async () => {
  await phone.start(1000033);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life_innovation', routeName: 'CustomerManage'});
  await phone.button('搜索').click();
  await phone.page.getByPlaceholder('请输入').fill('晨光米线');
  await phone.page.keyboard.press('Enter');
  await phone.button('发送代运营授权(2/3)').click();
  await phone.see('发送代运营授权(1/3)');
  await phone.pressBack();
  await phone.see('味来小厨');
  await phone.see('发送代运营授权(1/3)');
});

it("reports a merchant's stores and products for an activity, but none without stores", async () => {
  const merchants = phone.page.getByRole('button', {name: '活动提报'});
  await phone.start(1000033);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life_innovation', routeName: 'CustomerManage'});
  await phone.text('合作客户').click();
  await merchants.nth(1).click();
  await phone.see('味来集市');
  await phone.text('请选择活动名称').click();
  await phone.text('新店扶持').click();
  await phone.button('完成').click();
  await phone.see('不允许门店为空，请在创新CRM系统上认领门店');
  expect(phone.asked('/activity/bdSubmit')).toHaveLength(0);
  await phone.pressBack();

  await merchants.first().click();
  await phone.text('请选择门店').click();
  await phone.page.getByRole('checkbox', {name: '全部'}).click();
  await phone.button('完成').last().click();
  await phone.text('请选择活动名称').click();
  await phone.text('夏日团购季').click();
  await phone.text('四人聚餐（第2款）').click();
  await phone.button('完成').dblclick();
  await phone.see('活动提报成功，可在PC端查看提报信息');
  await phone.see('客户私海');
  const [report, ...more] = phone.asked('/activity/bdSubmit');
  expect(more).toEqual([]);
  expect(report?.body).toMatchObject({
    activityId: 501,
    enterprisePoiList: [
      {enterpriseUid: 88001, poiList: [{poiName: '国贸店'}, {poiName: '望京店'}, {poiName: '亚运村店'}]},
    ],
    productList: [{productName: '四人聚餐（第2款）'}],
  });
});

it('leads from the audits to the feedback centre, which is signed in and closes itself', async () => {
  const web = () => phone.page.frameLocator('iframe >> nth=-1');
  await phone.start(1000033);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life_innovation', routeName: 'CustomerAudit'});
  await web().getByText('星火茶饮').waitFor();
  await phone.button('反馈中心').click();
  await web().getByPlaceholder('请描述您遇到的问题').waitFor();
  expect(await phone.isSignedIn(web())).toBe(true);
  await web().getByText('关闭').click();
  await web().getByText('星火茶饮').waitFor();
});

it("opens merchants' own pages, and loads the list again when the user is back", async () => {
  await phone.start(1000033);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life_innovation', routeName: 'CustomerManage'});
  const merchant = await phone.openLate(() =>
    phone.page.getByRole('button', {name: '立即开通'}).first().click(),
  );
  await merchant.getByText('已登录商家账号').waitFor();
  await merchant.close();

  const pages = {
    开通团购: ['为商家开通团购', 'open?localCustomerId=73009'],
    团购上架: ['为商家上架团购商品', 'operation?localCustomerId=73010'],
  };
  for (const [button, [text = '', address]] of Object.entries(pages)) {
    await phone.button(button).click();
    await phone.page.frameLocator('iframe').last().getByText(text).waitFor();
    expect(phone.page.frames().at(-1)?.url()).toContain(address);
    await phone.pressBack();
  }
  await phone.see('味来小厨');
  await expect.poll(() => phone.asked('/localCustomer/privateSea').length).toBeGreaterThan(1);
});

it('makes a customer of a company that the back end has nothing against, and puts him first', async () => {
  const name = phone.page.getByPlaceholder('请输入公司名称');
  await phone.start(1000033);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life_innovation', routeName: 'CustomerManage'});
  await phone.see('晨光米线');
  await phone.open({appKey: 'local_life_innovation', routeName: 'TransformOrCreate'});
  await name.fill('晨光餐饮');
  await phone.button('下一步').click();
  await phone.see('该客户已在客户公海');
  await name.fill('新锐餐饮');
  await phone.text('该客户已在客户公海').waitFor({state: 'detached'});
  await phone.button('下一步').click();
  await phone.see('北京市');
  await phone.see('美食 / 中餐');

  const mobile = phone.page.getByPlaceholder('请输入手机号');
  await mobile.fill('13800000003');
  await phone.see('该手机号已绑定其他客户');
  await mobile.fill('13800000001');
  await phone.text('商户ID').click();
  await phone.page.getByPlaceholder('请输入商户ID').fill('M1');
  await phone.page.getByPlaceholder('请输入Jintra号').fill('chenguang');
  await phone.see('UID：88001');
  await phone.button('提交').dblclick();
  await phone.see('新建客户成功');
  const [customer, ...more] = phone.asked('/localCustomer/add');
  expect(more).toEqual([]);
  expect(customer?.body).toMatchObject({
    localCustomer: {
      company_info: {
        company_name: '新锐餐饮',
        province_and_city_code: ['110000'],
        industries_code: ['1', '101'],
      },
      mobile_country_code: '+86',
      mobile: '13800000001',
      account_id: 'M1',
      uid: 88001,
    },
  });

  const customers = phone.page.getByText(/^(新锐餐饮|晨光米线)$/);
  await expect.poll(() => customers.first().textContent()).toBe('新锐餐饮');
});
