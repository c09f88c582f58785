import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({homeCards: true});

it("keeps today's costs and their time when a refresh fails, and leads on to who spends them", async () => {
  const {page} = phone;
  const card = () => page.getByTestId('今日实时消耗');
  const seeInCard = (text: string) => phone.seeIn('今日实时消耗', text);
  await phone.start(1000002);
  await page.getByText('我知道了').click();
  await page.getByText('消耗', {exact: true}).first().click();
  await phone.comeTo('今日实时消耗');
  await seeInCard('609.18万环比昨日此时+20.00%');
  await seeInCard('AD365.51万昨日环比+20.00%Merrin121.84万昨日环比+18.81%');
  phone.sandbox.fail({path: '/today/performance', status: 500, times: 1});
  await card().getByText('刷新').click();
  await expect.poll(() => phone.sandbox.log().filter(({status}) => status === 500)).toHaveLength(1);
  await seeInCard('15:35');
  await seeInCard('609.18万');

  await card().getByRole('button', {name: '详情'}).click();
  await phone.seePage('今日实时消耗明细');
  await page.getByRole('tab', {name: '代理'}).click();
  await page.getByRole('button', {name: '启航代理12明细'}).click();
  await phone.see('渠道客户142');
});

it('counts the customers of chosen agents, opens a course signed in, and closes a ticket', async () => {
  const {page} = phone;
  await phone.start(1000002);
  await page.getByText('我知道了').click();
  await page.getByText('服务', {exact: true}).click();
  const card = await phone.comeTo('自助客户建联数据');
  const funnel = card.locator('iframe').contentFrame();
  await funnel.getByText('1200').waitFor();
  await card.getByRole('button', {name: '选择代理商'}).click();
  await page.getByText('启航代理01', {exact: true}).click();
  await page.getByText('启航代理02', {exact: true}).click();
  await page.getByText('确定', {exact: true}).click();
  await funnel.getByText('160').waitFor();
  await card.getByRole('button', {name: '清空代理商'}).click();
  await funnel.getByText('960').waitFor();

  const scores = await phone.comeTo('个人学分');
  await expect.poll(() => scores.getByText('去学习').count()).toBe(3);
  await scores.getByText('去学习').first().click();
  const web = () => page.locator('iframe').filter({visible: true}).last().contentFrame();
  await web().getByText('课程内容').waitFor();
  expect(await phone.isSignedIn(web())).toBe(true);
  await page.getByLabel('返回').last().click();

  await phone.open({appKey: 'prm_app', routeName: 'TicketList', params: {businessLineId: 3, ticketId: 7}});
  await web().getByText('工单 7').waitFor();
  await web().getByText('关闭').click();
  await phone.see('当前季度：Q2');
});
