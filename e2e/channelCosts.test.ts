import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

const begin = async () => {
  await phone.start(1000002);
  await phone.button('我知道了').click();
};
const seeIn = (name: string, text: string) =>
  expect.poll(() => phone.page.getByTestId(name).textContent()).toContain(text);

/** Goes down, or up, from the department that is chosen. */
async function choose(from: string, ...names: readonly string[]) {
  await phone.text(from).click();
  for (const name of names) await phone.text(name).click();
  await phone.text('确定').click();
}

it("compares a team's costs with others, also after a restart, and never shows them as another's", async () => {
  const {page} = phone;
  const name = '业绩消耗总览';
  await begin();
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
  await seeIn(name, '总消耗-昨日消耗-昨日环比-加载失败');
  await card.getByText('点击重新加载').click();
  await seeIn(name, '总消耗1.41亿');
  expect(await card.getByRole('switch').count()).toBe(2);
  expect(await card.getByRole('switch', {checked: true}).count()).toBe(0);
});

it('shows the chosen industries beside the market, and the customers of an agent as they are sought', async () => {
  const {page} = phone;
  await begin();
  const industries = await phone.comeTo('行业趋势');
  await industries.getByText('一级行业视角').click();
  for (const name of ['游戏', '家居', '旅游', '其他']) await phone.text(name).click();
  await phone.see('最多只能选择8个');
  for (const name of ['二级行业视角', '美妆', '护肤', '彩妆', '确定']) await phone.text(name).click();
  await industries.getByRole('tab', {name: '表格'}).click();
  await seeIn('行业趋势', '护肤878.55万+24.11%');
  await seeIn('行业趋势', '彩妆772.8万+23.21%');

  const ranking = await phone.comeTo('代理/客户趋势');
  await ranking.getByRole('button', {name: '启航代理01的客户'}).click();
  await phone.see('渠道客户120');
  await phone.text('昨日消耗').click();
  await phone.see('1,000元');
  await page.getByPlaceholder('请输入客户名称').fill(' 客户11 ');
  await phone.see('11.9万');
  expect(await page.getByRole('button', {name: /^渠道客户\d+$/}).count()).toBe(10);
});
