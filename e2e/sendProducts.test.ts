import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('shows the products that a department sells as high as their page wants, and their trend in a sheet', async () => {
  const {page} = phone;
  await phone.start(1000001);
  await phone.see('212.35');
  await page.getByRole('button', {name: '部门选择'}).click();
  await page.getByText('行业一部', {exact: true}).last().click();
  await page.getByText('确定').click();

  const card = page.getByTestId('主推产品');
  await expect.poll(async () => (await card.boundingBox())?.height).toBe(512);
  await card.frameLocator('iframe').getByText('查看指标趋势').click();
  const trend = page.frameLocator('iframe >> nth=-1');
  await trend.getByText('部门 120301，产品 pay_roi').waitFor();
  await trend.getByText('已登录').waitFor();

  await page.getByText('取消').click();
  await page.getByText('指标趋势', {exact: true}).waitFor({state: 'hidden'});
});
