import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('gives a merchant back with its reasons, so that he can be claimed again, but not reported once more', async () => {
  await phone.start(1000031);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life', routeName: 'CustomerManage'});
  await phone.see('OS私有库总计 65 个');
  await phone.text('本地商户65').click();
  await phone.text('释放').click();
  await phone.text('已关店').click();
  await phone.text('价格不合适').click();
  await phone.tell('faults', {path: '/opportunity/status/change/', status: 500, times: 1});
  await phone.button('确定').click();
  await phone.see('服务器出错啦.');
  await phone.button('确定').click();
  await phone.see('释放成功');
  await phone.see('联系人信息');
  await phone.text('释放').waitFor({state: 'hidden'});
  expect(phone.asked('/opportunity/status/change/').at(-1)?.body).toEqual({
    reasons: '已关店,价格不合适',
    content: '',
    opportunity_id: '81065',
  });
  await phone.pressBack();
  await phone.see('OS私有库总计 64 个');

  await phone.button('创建商机').click();
  await phone.page.getByPlaceholder('请输入公司名称').fill('本地商户65');
  await phone.page.getByPlaceholder('请输入产品名称').click();
  await phone.see('该公司已有商机，请认领');
  await phone.button('认领').click();
  await phone.see('认领成功');
  await phone.see('释放');
  await phone.pressBack();
  await phone.see('OS私有库总计 65 个');
});

it('shows how far a merchant has come, and which conditions of the handover he meets', async () => {
  await phone.start(1000031);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life', routeName: 'SaleProgress', params: {id: 81004}});
  await phone.see('配合成单（6/8）');
  await phone.see('账户状态异常-审核失败／最终状态，可能导致无法充值！');
  await phone.button('交接条件说明').click();
  await phone.see('Drevo账户需满足：');
  const met = phone.page.getByLabel('已满足');
  expect(await met.allTextContents()).toEqual([
    '资质审核通过',
    '对公验证通过',
    '合同已签回待归档/归档',
    '充值成功',
    '对公验证通过',
  ]);
});

it('finds a merchant, and shows all that has happened with him', async () => {
  await phone.start(1000031);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life', routeName: 'CustomerSearch'});
  const {page} = phone;
  await page.getByPlaceholder('搜索商机名称').fill('远山');
  await page.keyboard.press('Enter');
  await page.getByRole('button', {name: '远山小馆'}).click();
  await phone.text('跟进状态').click();
  await phone.button('全部历史记录').click();
  await phone.seePage('全部历史记录');
  await phone.see('2024-05-15 11:00:00');
  await page.mouse.move(200, 400);
  const first = phone.text('2024-04-06 11:00:00');
  await expect.poll(() => page.mouse.wheel(0, 3000).then(() => first.count())).toBe(1);
  // The card's, and three full pages.
  expect(phone.asked('/opportunity/tracking/list/')).toHaveLength(4);
});

it('shows each account of a merchant with its history, and keeps it while other tabs are read', async () => {
  await phone.start(1000031);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life', routeName: 'OrderDetail', params: {id: 81004}});
  await phone.text('客户进展').click();
  await phone.see('资质齐全');
  const {x, y} = (await phone.text('71001').boundingBox()) ?? {x: 0, y: 0};
  await phone.drag({x: x + 100, y: y + 5}, {x: -200});
  await phone.see('执照过期');
  await phone.text('基本信息').click();
  await phone.see('联系人信息');
  await phone.text('客户进展').click();
  await phone.see('执照过期');
  await expect.poll(async () => (await phone.text('71002').boundingBox())?.x).toBeLessThan(300);
  expect(phone.asked('/opportunity/advertiser/list/')).toHaveLength(1);
});
