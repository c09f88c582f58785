import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const {button} = phone;

const follow = (page: string) =>
  phone.page.evaluate(async link => {
    (await hostModule('@library/core/eventBus')).default.emit('GOTO_SCHEMA', link);
  }, `pordex3711://${page}`);

it.each([
  [
    1000011,
    [
      ['marketing_tools/LongPicture?imgUrl=constructor', '暂无长图'],
      ['marketing_tools/SelectCustomer?clueList=8001', '暂无数据'],
      ['ostrel_biz_app/CustomComponentPage', '未指定卡片所在的模块'],
      ['ostrel_app/ServiceMessageSetting', '会话不存在'],
    ],
  ],
  [
    1000033,
    [
      ['local_life_innovation/AssitGroupPurchaseForm?subject=%7B%7D', '暂无数据'],
      ['local_life_innovation/AssitGroupPurchaseAduit', '暂无数据'],
      ['local_life_innovation/SearchPage', '未指定搜索范围'],
      ['local_life_innovation/CommonWebview', '未指定网页地址'],
    ],
  ],
] as const)('says on pages that a link gives too little that there is nothing (%i)', async (user, links) => {
  await phone.start(user);
  await phone.seeTab('首页');
  for (const [link, text] of links) {
    await follow(link);
    await phone.see(text);
    await phone.pressBack();
    await phone.seeTab('首页');
  }
});

it('makes no proposal for a link without an industry', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await follow('marketing_tools/GastrelProposalDetail?companyName=晨光');
  await phone.see('需要准备多少预算？');
  expect(phone.asked('/gastrel/proposal/')).toEqual([]);
  expect(await button('分享').count()).toBe(0);
});

it('saves a customer also where a link brings texts in place of callbacks', async () => {
  await phone.start(1000011);
  await phone.seeTab('首页');
  await follow('marketing_tools/OpportunityDetail?opportunityId=8501&updateOpportunity=alert');
  await button('编辑').last().click();
  await phone.page.getByLabel('邮箱', {exact: true}).fill('new@customer.example');
  await button('保存').last().click();
  await phone.see('保存成功');
  await phone.seePage('商机详情');
  await phone.page.getByLabel('邮箱', {exact: true}).waitFor({state: 'detached'});
});

it.each([
  [1000033, 'local_life_innovation/ClueManagement', '导航', '百度地图'],
  [1000011, 'marketing_tools/BusinessCardInfoEdit', '头像', '从相册选取'],
  [1000011, 'marketing_tools/CaseHub', '', '安全提醒'],
] as const)('covers a page that a link opens with nothing of the one below (%i, %s)', async (...row) => {
  const [user, page, label, sheet] = row;
  await phone.page.context().grantPermissions(['geolocation']);
  await phone.page.context().setGeolocation({latitude: 39.916527, longitude: 116.397128});
  await phone.start(user);
  await phone.seeTab('首页');
  await follow(page);
  if (label) await phone.page.getByText(label, {exact: true}).filter({visible: true}).first().click();
  await phone.see(sheet);
  await follow('ostrel_app/Setting');
  await phone.text(sheet).waitFor({state: 'hidden'});
  await phone.button('退出登录').click({trial: true});
});

it('lets users leave a web page that keeps them waiting', async () => {
  await phone.start(1000033);
  await phone.seeTab('首页');
  const letGo = await phone.hold('/mobile/audit/');
  await follow('local_life_innovation/CustomerAudit');
  await phone.see('正在加载');
  await button('返回').click();
  await phone.seeTab('首页');
  letGo();
});
