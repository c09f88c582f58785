import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

const fromMenu = async (entry: string) => {
  await phone.button('更多').click();
  await phone.page.getByRole('menuitem', {name: entry}).click();
};
const openSheet = async () => {
  await phone.text('创建').click();
  await phone.text('交接单').click();
};
const answer = (question: string, option: string) =>
  phone.page
    .getByRole('radiogroup', {name: question})
    .getByRole('radio', {name: option, exact: true})
    .click();
const choose = async (row: string, option: string) => {
  await phone.text(row).click();
  await phone.text(option).click();
};

it('stores a handover sheet half done, and submits it when all is there', async () => {
  await phone.start(1000031);
  await phone.seeTab('首页');
  await phone.open({appKey: 'local_life', routeName: 'IOZPage', params: {opportunityId: 81001}});
  await phone.see('无合同无法提交，请新建合同');
  await phone.pressBack();
  await phone.open({appKey: 'local_life', routeName: 'OrderDetail', params: {id: 81004}});
  await phone.tell('faults', {path: '/ioz/info/', status: 500, times: 1});
  await openSheet();
  await phone.see('服务器出错啦.');
  expect(await phone.button('更多').count()).toBe(0);
  await phone.button('重新加载').click();

  await phone.see('2/8');
  await choose('投放诉求', '其他');
  await phone.text('确认').click();
  await phone.see('其他投放诉求');
  await phone.tell('faults', {path: '/ioz/save/', status: 500, times: 1});
  await fromMenu('暂存');
  await phone.see('服务器出错啦.');
  await fromMenu('暂存');
  await phone.see('暂存成功');
  await phone.pressBack();
  await openSheet();
  await phone.see('其他投放诉求');
  await fromMenu('提交');
  await phone.see('合同信息为空，不能提交表单');

  await choose('合同', '框架合同');
  await phone.text('确认').click();
  await phone.page.getByPlaceholder('请输入客户主营产品').fill('火锅');
  await phone.text('广告账号').click();
  await phone.text('邮箱登陆').click();
  await phone.text('确认').click();
  // It begins with what was chosen the last time.
  await phone.text('广告账号').click();
  await phone.text('确认').click();
  await answer('运营团队5+人', '是');
  await answer('OCPM以及不同', '否');
  await answer('Drevo保证金2w', '是');
  await answer('推广资质', '无');
  await answer('注册商标', '是');
  await answer('资质/商标是否可正常使用', '否');
  await choose('视频素材', '需制作');
  await choose('非视频素材', '客户提供');
  await choose('期望上线时间', '一周内');
  await answer('电商引流', '是');
  await choose('日预算范围', '5000以上');
  await choose('投放区域', '本省');
  // The calendar begins with today.
  await phone.text('提供素材时间').click();
  await phone.text('确认').click();
  await phone.page.getByPlaceholder('请输入报价').fill('200');
  await phone.page.getByPlaceholder('请输入其他投放诉求').fill('加粉');
  await phone.page.getByPlaceholder('多个网址以分号隔开！').fill('bad.example');
  await fromMenu('提交');
  await phone.see('域名无法访问');
  // Nobody asks for the address any more.
  await answer('电商引流', '否');
  await fromMenu('提交');
  await phone.see('提交成功');
  await phone.seePage('远山小馆');
  expect(phone.asked('/ioz/submit/').map(({body}) => body)).toEqual([
    {
      opportunity_id: 81004,
      main_product: '火锅',
      operations_team: 1,
      know_price: 2,
      know_bail: 1,
      qualification: 2,
      trademark: 1,
      trademark_normal: 2,
      video: 2,
      un_video: 1,
      material_time: '2024-05-15',
      launch_date: 1,
      platform: [1, 2],
      cost: [2],
      quoted_price: '200',
      daily_budget_range: 3,
      region: 2,
      expectation: [16],
      expectation_customize: '加粉',
      business_drainage: 1,
      contracts: [{checked: true, number: 'HT01', role: 1}],
      ad_info: [
        {id: 71001, login_type: [1]},
        {id: 71002, login_type: [2]},
      ],
    },
  ]);
  await openSheet();
  await phone.button('更多').click();
  await phone.see('提交');
  expect(await phone.page.getByRole('menuitem').allTextContents()).toEqual(['提交']);
});
