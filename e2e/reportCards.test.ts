import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('puts progress, a project and a warning into a report, and another project in the place of the first', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'DailyReportCreate', params: {}});
  await phone.see('收件人');
  const plan = phone.page.frameLocator('iframe >> visible=true').nth(1);
  const add = async (...taps: string[]) => {
    await plan.locator('.section > *').last().click();
    for (const text of ['添加数据', ...taps]) await phone.text(text).click();
  };
  const titles = async () => plan.locator('.card-title-label').allTextContents();

  await add('业绩进度', '本双月', '确定');
  await plan.getByText('5-6 双月').waitFor();
  await plan.getByText('快 2%').waitFor();
  await add('关联项目', '618大促攻坚');
  await plan.getByText('618大促攻坚').waitFor();
  await add('预警指标', '味来食品消耗', '确认');
  await plan.getByText('味来食品消耗较昨日同期下降20%').waitFor();

  await plan.getByText('切换项目').click();
  await phone.page.getByPlaceholder('搜索项目').fill('网课');
  await phone.text('网课学习01').click();
  await plan.getByText('网课学习01').waitFor();
  // The figures follow the days, also where only the last one changes.
  await add('关联客户', '公司');
  for (const last of ['2024-05-15', '2024-05-14']) {
    await phone.text('消耗时间').click();
    for (const day of ['2024-05-13', last]) await phone.button(day).click();
    await phone.button('确认').click();
  }
  await phone.page.getByPlaceholder('搜索客户').fill('日化');
  await phone.text('晨光日化').click();
  await plan.getByText('晨光日化').waitFor();
  expect(phone.asked('/relate/customer/').at(-1)?.body).toMatchObject({keyword: '日化'});
  expect(await titles()).toEqual(['业绩进度', '项目', '预警指标', '公司']);

  // The company compares the figures on all cards with its own.
  await phone.button('提交').click();
  await phone.button('确定').click();
  await phone.see('新建成功');
});
