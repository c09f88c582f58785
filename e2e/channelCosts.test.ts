import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});
const {seeIn} = phone;

/** Goes down, or up, from the department that is chosen. */
async function choose(from: string, ...names: readonly string[]) {
  await phone.text(from).click();
  for (const name of names) await phone.text(name).click();
  await phone.text('确定').click();
}

it("compares a team's costs with others, also after a restart, and never shows them as another's", async () => {
  const {page} = phone;
  const name = '业绩消耗总览';
  await phone.start(1000002);
  await phone.button('我知道了').click();
  const card = page.getByTestId(name);
  await seeIn(name, '总消耗1.41亿昨日消耗1,015.3万昨日环比+17.77%');

  await choose('渠道业务部', '渠道一部', '华南渠道组');
  await seeIn(name, '总消耗1,440.72万');
  await card.getByText('向上对标').click();
  await card.getByText('同级对标').click();
  const legend = card.frameLocator('iframe');
  await legend.getByText('华东渠道组').waitFor();
  await page.reload();
  await legend.getByText('华东渠道组').waitFor();
  await legend.getByText('渠道一部').waitFor();

  await choose('华南渠道组', '渠道业务部', '中国销售');
  await seeIn(name, '昨日消耗455万');
  expect(await card.getByRole('switch').count()).toBe(0);
  await phone.tell('faults', {path: '/product/performance', status: 500, times: 1});
  await choose('中国销售', '渠道业务部');
  await seeIn(name, '加载失败,点击重新加载查看详细指标');
  await card.getByText('点击重新加载').click();
  await seeIn(name, '总消耗1.41亿');
  expect(await card.getByRole('switch').count()).toBe(2);
  expect(await card.getByRole('switch', {checked: true}).count()).toBe(0);
});
