import {beforeEach, expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});

const openPicker = () => phone.page.getByRole('button', {name: '部门选择'}).click();
const choose = async (...names: readonly string[]) => {
  await openPicker();
  for (const name of names) await phone.page.getByText(name, {exact: true}).last().click();
  await phone.page.getByText('确定').click();
};
const asked = (path: string) => phone.sandbox.log().filter(entry => entry.path.includes(path));

beforeEach(async () => {
  await phone.start(1000001);
  await phone.see('212.35');
});

it('shows another department, and finds it again after a restart', async () => {
  const {page} = phone;
  const layouts = asked('/home/layout').length;
  await choose('行业一部', '美妆组');
  await phone.see('中国销售-行业一部-美妆组');
  await phone.see('152.35');
  expect(asked('/home/layout')).toHaveLength(layouts + 1);

  await page.reload();
  await phone.see('中国销售-行业一部-美妆组');
  await phone.see('152.35');
});

it("shows another department's figures also when its page can't be loaded", async () => {
  phone.sandbox.fail({path: '/home/layout', status: 500});
  await choose('行业一部', '美妆组');
  await phone.see('首页内容出错');
  await phone.see('152.35');
});

it('stays with a salesperson when the same choice is confirmed again', async () => {
  await choose('行业一部', '美妆组', '王芳');
  await phone.see('120.00');
  const before = asked('/cost/realtime/index').length;
  await openPicker();
  await phone.page.getByText('确定').click();
  await phone.page.getByText('确定').waitFor({state: 'hidden'});
  await phone.see('王芳');
  await phone.page.reload();
  await phone.see('120.00');
  const scopes = asked('/cost/realtime/index').slice(before);
  expect(scopes.map(({body}) => body)).toEqual(scopes.map(() => ({sales_id: 1000011})));
});

it('narrows the figures to a company or a group, and forgets both where there are none', async () => {
  const {page} = phone;
  const company = page.getByRole('button', {name: '选择公司'});
  await company.click();
  await page.getByRole('tab', {name: '公司'}).click();
  await page.getByText('晨光美妆').click();
  await phone.see('120.00');
  await company.click();
  await page.getByPlaceholder('搜索集团或公司').fill('晨光');
  await page.getByRole('button', {name: '晨光集团'}).click();
  await phone.see('152.35');
  expect(asked('/cost/realtime/index').at(-1)?.body).toEqual({dept_id: 120293, group_name: '晨光集团'});

  await choose('生态业务');
  await phone.see('40.00');
  await company.waitFor({state: 'detached'});
  await choose('中国销售');
  await phone.see('212.35');
});

it('waits for the company network, and keeps the choice meanwhile', async () => {
  const {page} = phone;
  await choose('行业一部', '美妆组');
  await phone.see('152.35');
  await phone.tell('portal/network', {innerNet: false});
  const trees = asked('index_page_department_tree_query').length;
  await page.reload();
  await page.getByText('连接VPN').waitFor();
  // Coming back from the VPN client: first the company's network, then its node in the country.
  for (const state of [{innerNet: true, node: 'overseas'}, {node: 'cn'}]) {
    await phone.tell('portal/network', state);
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await page.waitForTimeout(300);
  }
  await phone.see('152.35');
  expect(asked('index_page_department_tree_query')).toHaveLength(trees + 1);
  expect(await page.getByText('获取部门列表失败').count()).toBe(0);
});
