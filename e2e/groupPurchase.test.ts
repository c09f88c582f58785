import {expect, it} from 'vitest';
import {photo, takePhone} from './phone';

const phone = takePhone({homeCards: true});

const upload = (name: string) =>
  phone.pick(async () => {
    await phone.button(name).click();
    await phone.text('从相册导入').click();
  }, photo());

it("opens a chain's group purchase with two pictures, and leads back to the customers", async () => {
  await phone.start(1000033);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life_innovation', routeName: 'CustomerManage'});
  await phone.page.getByRole('button', {name: '立即开通'}).nth(1).click();
  await phone.seePage('连锁品牌开团');
  await upload('上传营业执照');
  await upload('上传商标注册证');
  await expect.poll(() => phone.asked('/upload-and-ocr/').length).toBe(2);
  const unread = {status_code: 0, data: {image_url: 'unread'}};
  await phone.tell('faults', {path: '/brand/account/upload-and-ocr/', body: unread, times: 1});
  await upload('上传营业执照');
  await phone.see('新图片无法识别，仍使用原图片');
  await phone.button('下一步').click();
  await phone.page.getByLabel('英文名称').fill('Yuanshan');
  await phone.text('2030-02-27').click();
  await phone.page.getByLabel('2030-02-28').click();
  await phone.button('确认').click();
  await phone.button('提交').dblclick();
  await phone.see('资质信息平台审核中');
  const [submission, ...more] = phone.asked('/brand/account/submit/');
  expect(more).toEqual([]);
  expect(submission?.body).toMatchObject({
    account_cert: {
      subject: {
        company_name: '远山火锅有限公司',
        effective_date: '2038-05-14',
        address: {city_code: '110100'},
      },
      brand_cert: {cn_name: '远山', en_name: 'Yuanshan', effective_date: '2030-02-28'},
    },
  });

  await phone.button('查看提交信息').click();
  await phone.see('Yuanshan');
  await phone.pressBack();
  await phone.button('返回客户私海').click();
  await expect.poll(() => phone.page.getByRole('button', {name: '平台审核中'}).count()).toBe(2);
});

it('asks again for an audit that could not be loaded, and has what was refused corrected', async () => {
  const path = '/brand/account/detail/';
  await phone.start(1000033);
  await phone.seeTab('首页');
  await phone.tell('faults', {path, status: 500});
  await phone.open({
    appKey: 'local_life_innovation',
    routeName: 'AssitGroupPurchaseAduit',
    params: {localCustomerId: 73005},
  });
  await phone.see('加载失败');
  await phone.tell('faults', {path});
  await phone.button('重试').click();
  await phone.page.getByLabel('企业名称').fill('');
  await phone.button('提交').click();
  await phone.see('请填写企业名称');
  expect(phone.asked('/brand/account/submit/')).toEqual([]);
});

it('warns a salesperson of what has happened to his customers, anew whenever he is back', async () => {
  await phone.start(1000033);
  await phone.see('新增3条入驻预警，共12条');
  const asked = () => phone.asked('/get_notice_summary').length;
  const before = asked();
  await phone.see('2小时前');
  await phone.see('新增1条商品预警，共5条');
  await phone.see('4条未读');
  await phone.text('客户预警').click();
  await phone.page.frameLocator('iframe').last().getByText('通知').first().waitFor();
  await phone.pressBack();
  await expect.poll(asked).toBeGreaterThan(before);
});

it('has no warnings for a manager', async () => {
  await phone.start(1000034);
  await expect.poll(() => phone.asked('/get_notice_summary').length).toBeGreaterThan(0);
  await phone.see('自定义首页卡片');
  expect(await phone.page.getByText('客户预警').count()).toBe(0);
});
