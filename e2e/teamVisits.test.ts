import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();

const button = (name: string | RegExp) =>
  phone.page.getByRole('button', {name}).filter({visible: true}).last();

it('shows a leader whom his team has visited, and sends him the records of a month', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'CheckInList'});
  await phone.see('5人完成签到');
  await phone.see('5/6');
  await button('查看未拜访').click();
  await phone.seePage('未拜访人员(1)');
  await phone.see('吴迪');

  await phone.open({appKey: 'ka', routeName: 'ReportExport', params: {exportType: '4'}});
  await phone.see('拜访记录');
  const send = phone.page.getByRole('button', {name: '导出', exact: true});
  await button(/^人员范围/).click();
  for (const name of ['张伟', '徐敏']) await phone.page.getByRole('checkbox', {name}).click();
  await button('确定').click();
  await phone.see('已选 2 人');
  await send.click();
  await phone.see('选择条件不完整');
  await button(/^时间范围/).click();
  await button('本月 2024/05/01 - 2024/05/31').click();
  await send.click();
  await phone.see('请确认是否要导出到Tirrel');
  await phone.page.getByText('确定', {exact: true}).filter({visible: true}).last().click();
  await phone.see('正在导出中，请在Tirrel中查看提示');
  const sent = phone.sandbox.log().findLast(({path}) => path.includes('/report/export/'));
  expect(sent?.body).toMatchObject({
    export_type: 4,
    start_date: '2024-05-01',
    end_date: '2024-05-31',
    employee_ids: [1000001, expect.any(Number)],
  });
});
