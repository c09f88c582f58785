import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});
const {seeIn} = phone;

it('tells the channel whether its tasks will be done in time, also after a restart, and by department', async () => {
  const {page} = phone;
  const card = (name: string) => page.getByTestId(name);
  await phone.start(1000002);
  await page.getByText('我知道了').click();
  await page.getByRole('tab', {name: '任务', exact: true}).click();
  await seeIn('单记任务进度', '累计消耗1.41亿任务值3亿');
  await seeIn('单记任务进度', '业绩进度:46.87%时间进度:45.16%业绩进度快于时间进度1.71%');
  await card('单记任务进度').getByRole('tab', {name: '本季度'}).click();
  await seeIn('单记任务进度', '累计消耗3.84亿任务值9亿');
  await seeIn('单记任务进度', '业绩进度:42.69%时间进度:48.35%业绩进度慢于时间进度5.66%');
  await card('单记任务进度').getByRole('button', {name: '隐藏趋势图'}).click();

  phone.sandbox.fail({path: '/performance-single/task-progress', status: 500, times: 1});
  await page.reload();
  await card('单记任务进度').getByText('点击重新加载').click();
  await seeIn('单记任务进度', '5.66%展开趋势图');

  await seeIn('签单/消耗进度', '业绩任务未录入');
  await card('签单/消耗进度').getByRole('button', {name: '详情'}).click();
  await phone.seePage('签单/消耗进度详情');
  await phone.see('时间进度45.16%');
  await page.getByRole('tab', {name: '消耗', exact: true}).click();
  await phone.see('48.94%');
});

it('shows who spends on ads of the second generation', async () => {
  const {page} = phone;
  const card = () => page.getByTestId('投放2.0');
  await phone.start(1000002);
  await page.getByText('我知道了').click();
  await page.getByRole('tab', {name: '消耗', exact: true}).click();
  await phone.comeTo('投放2.0');
  await card().frameLocator('iframe').getByText('2024-05-14').waitFor();
  await card().getByRole('button', {name: '详情'}).click();
  await phone.seePage('投放2.0明细');
  await page.getByPlaceholder('请输入名称').fill('代理12');
  await expect.poll(() => page.getByRole('button', {name: /^启航代理\d+明细$/}).count()).toBe(1);
  await page.getByRole('button', {name: '启航代理12明细'}).click();
  await phone.see('渠道客户142');
  await phone.see('渠道客户141');
});
