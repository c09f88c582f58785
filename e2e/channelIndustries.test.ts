import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});

it("shows the channel's costs by industry, in the industries that the user chose, also after a restart", async () => {
  const {page} = phone;
  const card = () => page.getByTestId('行业趋势');
  const seeInCard = (text: string) => phone.seeIn('行业趋势', text);
  await phone.start(1000002);
  await page.getByText('我知道了').click();
  await page.getByText('消耗', {exact: true}).first().click();
  await phone.comeTo('行业趋势');
  await seeInCard('一级行业视角5');
  await card().getByRole('tab', {name: '表格'}).click();
  await seeInCard('美妆1,651.35万');
  await seeInCard('食品1,629.23万');

  await card().getByText('一级行业视角').click();
  for (const industry of ['游戏', '家居', '旅游', '其他'])
    await page.getByText(industry, {exact: true}).last().click();
  await phone.see('最多只能选择8个');
  await page.getByText('二级行业视角', {exact: true}).click();
  await page.getByText('确定', {exact: true}).click();
  await phone.see('最少选择1个');
  await page.getByText('美妆', {exact: true}).last().click();
  await page.getByText('护肤', {exact: true}).click();
  await page.getByText('彩妆', {exact: true}).click();
  await page.getByText('确定', {exact: true}).click();
  await seeInCard('护肤878.55万+24.11%');
  await seeInCard('彩妆772.8万+23.21%');
  await card().getByRole('tab', {name: '图表'}).click();

  await page.reload();
  await phone.comeTo('行业趋势');
  await seeInCard('二级行业视角2');
  await seeInCard('护肤878.55万+24.11%彩妆772.8万+23.21%');
  await card().getByText('向上对标').click();
  await card().getByRole('radio', {name: '彩妆'}).click();
  await seeInCard('彩妆772.8万环比+23.21%');
  await expect.poll(() => phone.asked('/industry/performance/comparison')).toHaveLength(2);
});
