import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});
const {asked, seeIn} = phone;
const card = (name: string) => phone.page.getByTestId(name);
const showGroup = (name: string) => phone.page.getByText(name, {exact: true}).first().click();

it('leads from the agents who spend most to their customers, in the order and by the names that are wanted', async () => {
  const {page} = phone;
  const ranking = '代理/客户趋势';
  await phone.start(1000002);
  await page.getByText('我知道了').click();
  await showGroup('消耗');
  await phone.comeTo(ranking);
  await seeIn(ranking, '启航代理01726万');
  expect(await card(ranking).textContent()).not.toContain('启航代理03');
  expect(asked('/performance/agent')).toHaveLength(1);
  await page.getByText('查看更多').click();
  await phone.see('28.3万');
  await page.getByText('取消', {exact: true}).click();

  await page.getByRole('button', {name: '启航代理01的客户'}).click();
  await phone.see('渠道客户120');
  await page.getByText('昨日消耗', {exact: true}).last().click();
  await phone.see('1,000元');
  await page.getByPlaceholder('请输入客户名称').fill(' 客户11 ');
  await phone.see('11.9万');
  await expect.poll(() => page.getByText(/^渠道客户11\d$/).count()).toBe(10);
});

it('keeps the line of business that a salesperson has chosen, and asks for all that is hers', async () => {
  const {page} = phone;
  const ranking = '代理/客户趋势';
  await phone.start(1000051);
  await page.getByText('我知道了').click();
  await showGroup('消耗');
  // She has no department to choose.
  expect(await page.getByText('请选择部门').count()).toBe(0);
  await phone.comeTo(ranking);
  await card(ranking).getByRole('tab', {name: 'Corrib'}).click();
  await seeIn(ranking, '昨日双端消耗');
  const customers = page.waitForRequest(/customer\/corrib/);
  await card(ranking).getByText('客户', {exact: true}).click();
  await customers;
  await card(ranking).getByText('代理', {exact: true}).click();
  const question = page.waitForRequest(/agent\/corrib/);
  await page.reload();
  await showGroup('消耗');
  await phone.comeTo(ranking);
  await seeIn(ranking, '近7天');
  await seeIn(ranking, '昨日单端消耗');
  const {searchParams} = new URL((await question).url());
  expect([searchParams.has('deptId'), searchParams.has('chooseSalesId')]).toEqual([false, false]);
});

it('tells whose accounts were closed, and comes back to the same view', async () => {
  const {page} = phone;
  const risk = '风控违规';
  await phone.start(1000002);
  await page.getByText('我知道了').click();
  await showGroup('服务');
  await card(risk).getByRole('tab', {name: '违规代理'}).click();
  await seeIn(risk, '1启航代理1212');
  await card(risk).getByRole('tab', {name: '黑五类封停'}).click();
  await seeIn(risk, '1启航代理126');
  const paths = ['/account/closure/trend', '/approval/rate', '/broken/agent'];
  expect(paths.map(path => asked(path).length)).toEqual([1, 1, 2]);
  await page.reload();
  await showGroup('服务');
  await seeIn(risk, '1启航代理126');
});
