import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

it('shows a leader the company whose customers he may open or ask others about, and the tools meant for him', async () => {
  const {page} = phone;
  const row = {deptLike: '中国销售', homeList: [3, 1], canEdit: false};
  await phone.tell('configuration/set', {common_tools_config: [row]});
  await phone.start(1000001);
  const tools = page.getByText(/^(工作台|客户报备|拜访|全部功能)$/).filter({visible: true});
  await expect.poll(() => tools.allTextContents()).toEqual(['拜访', '工作台', '全部功能']);
  await page.getByText('全部功能').click();
  await phone.seePage('全部功能');
  await expect.poll(() => page.getByRole('button', {name: '管理', exact: true}).count()).toBe(0);
  await phone.pressBack();

  const customer = {companyId: 5003, companyName: '味来食品', directCusNum: 12, exyInfoVO: null};
  await phone.open({appKey: 'ostrel_biz_app', routeName: 'CustomerDetail', params: {customer}});
  await phone.seePage('客户明细');
  await phone.see('查看详情');
  await phone.see('客户归属：陈晨(1000012)');
  await page.getByLabel('联系韩冬').click();
  await phone.see('该销售已离职~');
  // The twelfth is on the second page.
  await page.mouse.move(200, 500);
  const last = page.getByText('60226', {exact: true});
  await expect.poll(() => page.mouse.wheel(0, 3000).then(() => last.count())).toBe(1);
});
