/*
 * Drives the pages of projects, special projects and a sales festival on one phone, and checks
 * both what they show and what they ask the services for. Every test makes its own start and waits
 * for the tab 首页 before it opens a page by its route. Through the phone, answers can be made to
 * fail, wait or come without delay, so that retries and double presses have a known outcome.
 * Customers are listed only for a chosen department, which a shared helper picks.
 */
import {expect, it} from 'vitest';
import {makeChoices} from './choices';
import {takePhone} from './phone';

const phone = takePhone();
const press = (text: string) => phone.text(text).click();
/**
 * Finds the chooser by the label it has while nothing is chosen, so it serves only for the first
 * choice on a page. Afterwards the button carries the path, such as 部门：商业化-中国销售. The names must go
 * from the top down.
 */
const chooseDepartment = async (...path: string[]) => {
  await phone.button('部门：请选择部门').click();
  for (const name of path) await press(name);
  await phone.button('确定').click();
};

it('opens a project once its service is back, shows what its customers spend, and follows it', async () => {
  // Both services fail just once, so the page first offers 重试 and then gets its answers. The two
  // requests for /assigned_task/list counted at the end are the failed one and its repeat.
  await phone.tell('faults', {path: '/project/detail', status: 500, times: 1});
  await phone.tell('faults', {path: '/assigned_task/list', status: 500, times: 1});
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'ProjectDetail', params: {projectId: '9001'}});
  await press('重试');
  await phone.see('五月冲量');
  // Without a department no customers may be asked for, not even after the retry.
  expect(phone.asked('/customer/list/v2')).toEqual([]);
  await chooseDepartment('中国销售');
  await phone.see('2,920.00万');
  expect(phone.asked('/customer/list/v2')).toHaveLength(1);

  await press('指标数据');
  await phone.read('消耗 6,582.35万 本期 6,582.35万 环比 +20.56%');
  // Holds the answer back, so that the second press of the double click comes while the first
  // request is still open. Only one request may have gone out when they are counted.
  const letGo = await phone.hold('/project/mark');
  await phone.button('关注').dblclick();
  letGo();
  await phone.button('取消关注').waitFor();
  await phone.see('已关注');
  expect(phone.asked('/project/mark').map(({body}) => body)).toEqual([{projectId: 9001, markFlag: true}]);
  expect(phone.asked('/assigned_task/list')).toHaveLength(2);
});

it('enrols an account in all that goes together, and shares an activity with its customer', async () => {
  const {page} = phone;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await phone.tell('planning/enrolmentDelay', {seconds: 0});
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'ProjectDetail', params: {projectId: 9003}});
  await chooseDepartment('中国销售');
  await phone.see('2,920.00万');
  await page.getByRole('button', {name: '更多操作'}).first().click();
  await phone.button('报名').click();
  await press('美妆沙龙-沙龙报名(2024-04-20 ~ 2024-04-30)');
  await phone.see('只可选择进行中的任务');
  await phone.button('确认').click();
  await phone.see('正在同步你的报名请求，预计1~3分钟完成');
  // One activity was pressed, but the tasks 7003 and 7004 go together, so a single request has to
  // enrol the account in both.
  expect(phone.asked('/assigned_task/enroll').map(({body}) => body)).toEqual([
    {assignedTaskIds: [7003, 7004], customerItemType: 5, accountIds: [70001]},
  ]);
  await phone.button('关闭').click();
  // The first request came with the department, the second follows the enrolment. It is polled
  // for, as it may go out a moment after 关闭 is pressed.
  await expect.poll(() => phone.asked('/customer/list/v2').length).toBe(2);

  await phone.open({appKey: 'ka', routeName: 'ProjectDetail', params: {projectId: 9004}});
  await phone.see('晨光关联组');
  await page.getByRole('button', {name: '分享', exact: true}).filter({visible: true}).first().click();
  await phone.button('复制链接').click();
  await phone.see('复制链接成功~');
  const link = await page.evaluate(() => navigator.clipboard.readText());
  // The plus and equals signs of the token must stay percent-encoded in the link, since a bare
  // plus in a query is commonly read as a space.
  expect(link).toMatch(/\?token=a%2Bb%3D8801$/);
  const customer = await page.context().newPage();
  await customer.goto(link);
  await customer.getByText('晨光关联组').waitFor();
  await customer.close();
});

it('finds a special project in the zone of activities, reads what it is about, and goes on from there', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'SpecialProjectList', params: {status: '1'}});
  await phone.see('05-01 ~ 05-31');
  // The zone begins with another list, so /special/list may not be asked until 活动会场 is chosen.
  expect(phone.asked('/special/list')).toEqual([]);
  await press('客户激励');
  await phone.see('状态：进行中');
  await makeChoices(phone, [
    {
      choose: ['活动会场'],
      asks: {'/special/list': {pageNumber: 1, pageSize: 20, filter: {status: 2}}},
      reads: [
        '618专项进行中品牌Merrin2024-05-01 ~ 2024-06-18品牌增长专项02进行中品牌2024-04-01 ~ 2024-06-30',
      ],
    },
    {choose: ['品牌增长专项02'], reads: ['品牌增长专项02活动介绍进行中品牌2024-04-01 ~ 2024-06-30']},
  ]);
  await press('活动介绍');
  const intro = phone.page.frameLocator('iframe').last();
  await intro.getByText('品牌增长专项02的活动介绍').waitFor();
  await intro.getByText('618大促攻坚').click();
  await phone.see('2024-05-06 ~ 2024-06-18');
  expect(await phone.text('关闭').count()).toBe(0);
});

it('tells the page of a sales festival which opportunities are saved meanwhile', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  // A bare percent sign is no valid escape in an address, and a bare ampersand would end the
  // parameter, so the name arrives whole only if it is encoded.
  const companyName = '100% & 晨光';
  await phone.open({appKey: 'ka', routeName: 'ShoppingAdsApply', params: {companyName}});
  const festival = phone.page.frameLocator('iframe').last();
  await festival.getByText(companyName).waitFor();
  await phone.page.evaluate(async () => {
    const {default: appEventBus} = await hostModule('@library/core/eventBus');
    // The quotes, the backslash and the closing tag would each cut the name short if it were put
    // into a script unescaped. It has to reach the frame unchanged.
    const saved = {opportunity_id: 3001, opportunity_name: `"夏季\\'新品</script>`};
    appEventBus.emit('onOpportunityCreate', saved);
  });
  await festival.getByText(`3001 "夏季\\'新品</script>`).waitFor();
});

it('narrows the customers to a department and some days, by groups, and begins with that department again', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  const open = () => phone.open({appKey: 'ka', routeName: 'ProjectDetail', params: {projectId: 9001}});
  await open();
  await chooseDepartment('中国销售', '行业一部', '美妆组');
  await phone.button('时间：05-01 ~ 05-31').click();
  // Two presses set the range, its first day and its last.
  await press('14');
  await press('15');
  await phone.button('确认').click();
  for (const figure of ['320.00万', '-20.00%', '82.35万', '-17.65%']) await phone.see(figure);
  await phone.button('粒度：客户粒度').click();
  await press('集团粒度');
  // The group adds up the two customers seen above: 320.00万 and 82.35万 make 402.35万.
  await phone.see('402.35万');
  await press('晨光集团');
  await phone.see('选择公司');
  await press('晨光美妆');
  await expect.poll(() => phone.text('选择公司').count()).toBe(0);
  await phone.pressBack();
  await phone.pressBack();
  // Opened afresh, the page keeps the department but goes back to the whole month, hence a larger
  // sum than for the two days.
  await open();
  await phone.button('部门：商业化-中国销售-行业一部-美妆组').waitFor();
  await phone.button('时间：05-01 ~ 05-31').waitFor();
  await phone.see('732.35万');
});

it('enrols all accounts at once, but none that another filter has chosen', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'ProjectDetail', params: {projectId: 9003}});
  await chooseDepartment('中国销售');
  await phone.button('批量操作').click();
  await phone.see('客户报名');
  const selectAll = () => phone.page.getByLabel('全选').filter({visible: true}).last().click();
  await selectAll();
  await phone.see('已选择所有账户，共45个');
  await phone.button('部门：商业化-中国销售').click();
  await press('行业一部');
  await phone.button('确定').click();
  // The 45 accounts were selected under the wider department. Narrowing it has to drop them all,
  // or accounts outside the new filter would be enrolled.
  await expect.poll(() => phone.button('一键报名').isDisabled()).toBe(true);
});
