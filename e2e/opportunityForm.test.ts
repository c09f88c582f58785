import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {start, see, open} = phone;
const press = (name: string) => phone.button(name).click();
const pressText = (text: string) => phone.text(text).click();
const sent = (path: string) => phone.asked(path).map(({body}) => body as Record<string, any>);

it('makes an opportunity of a new customer with half of ten thousand to spend', async () => {
  await start(1000011);
  await phone.seeTab('首页');
  await open({appKey: 'opportunity_app', routeName: 'OpportunityList'});
  await press('创建商机');
  await phone.page.getByLabel('商机名称').fill('端午礼盒');
  await pressText('客户名称');
  await press('创建潜客');
  await phone.page.getByPlaceholder('请输入公司名称').fill('新锐食品有限公司');
  await phone.page.getByRole('radio', {name: '新锐食品有限公司'}).click();
  await press('确定');
  for (const [row, option] of [
    ['商机模式', '品牌广告'],
    ['商机阶段', '20% - 初步沟通'],
  ] as const) {
    await pressText(row);
    await pressText(option);
  }
  await pressText('投放周期');
  await pressText('本双月');
  await pressText('确认');
  await phone.page.getByLabel('总金额').pressSequentially('0.5');
  await press('提交');

  await see('端午礼盒');
  await see('0.5');
  const [body] = sent('/opportunity/create');
  expect(body?.['oppoBaseInfo']).toEqual({
    name: '端午礼盒',
    customerId: 61_001,
    customerName: '新锐食品有限公司',
    opportunityType: '1',
    stage: '1616139372777',
    recordType: 'opportunity_default',
  });
  expect(body?.['oppoBudgetInfo']).toMatchObject([
    {
      budgetType: '1',
      budgetAdType: '1',
      startTime: Date.parse('2024-05-01T00:00+08:00'),
      endTime: Date.parse('2024-07-01T00:00+08:00') - 1,
      estimatedAmount: 5000,
    },
  ]);
  expect([body?.['createPort'], body?.['opportunityPk']]).toEqual([3, undefined]);
  await phone.pressBack();
  await see('商机总计 32 个');
});

it('asks why a car maker spends more elsewhere', async () => {
  await start(1000014);
  await phone.seeTab('首页');
  const params = {opportunityId: 3003, recordType: 'opportunity_qiche_cdc'};
  await open({appKey: 'opportunity_app', routeName: 'OpportunityCreate', params});
  for (const text of ['商机阶段', '100% - 下单完成', '实际下单日期', '确认']) await pressText(text);
  await press('提交');
  await see('请填写不及之家原因分类');
  await pressText('不及之家原因分类');
  await pressText('价格');
  await pressText('确认');
  await press('提交');
  await see('请填写不及之家具体原因');
  await phone.page.getByLabel('不及之家具体原因').fill('价格更低');
  await press('提交');
  await phone.seeTab('首页');
  expect(sent('/opportunity/update')).toMatchObject([
    {
      updateOppoBaseInfo: true,
      updateOppoBudgetInfo: false,
      oppoBaseInfo: {
        exceptOrderDate: Date.parse('2024-05-31T00:00+08:00'),
        actualOrderDate: Date.parse('2024-05-15T00:00+08:00'),
      },
      competitiveMediaInfo: {carHomeBudget: 3_000_000, yiCheBudget: 2_000_000},
    },
  ]);
});
