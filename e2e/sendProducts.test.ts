import type {Locator} from 'playwright-core';
import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});

it('shows the products that a department sells as high as their page wants, and their trend in a sheet', async () => {
  const {page} = phone;
  await phone.start(1000001);
  await phone.see('212.35');
  await page.getByRole('button', {name: '部门选择'}).click();
  await page.getByText('行业一部', {exact: true}).last().click();
  await page.getByText('确定').click();

  const card = page.getByTestId('主推产品');
  const list = card.frameLocator('iframe').locator('body');
  const heightOf = async (part: Locator) => Math.ceil((await part.boundingBox())?.height ?? 0);
  await list.getByText('支付ROI').waitFor();
  await expect.poll(async () => (await heightOf(card)) === (await heightOf(list))).toBe(true);
  await list.getByText('支付ROI').click();
  const trend = page.frameLocator('iframe >> nth=-1');
  await trend.getByText('支付ROI近7日消耗').waitFor();

  await page.getByText('取消').click();
  await page.getByText('指标趋势', {exact: true}).waitFor({state: 'hidden'});
});
