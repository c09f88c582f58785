import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone();
const press = (text: string) => phone.text(text).click();

it('opens a project once its service is back, shows what its customers spend, and follows it', async () => {
  await phone.tell('faults', {path: '/project/detail', status: 500, times: 1});
  await phone.tell('faults', {path: '/assigned_task/list', status: 500, times: 1});
  await phone.start(1000001);
  await phone.seeTab('首页');
  await phone.open({appKey: 'ka', routeName: 'ProjectDetail', params: {projectId: '9001'}});
  await press('重试');
  await phone.see('五月冲量');
  await phone.see('2,920.00万');
  expect(phone.asked('/customer/list/v2')).toHaveLength(1);

  await press('指标数据');
  await phone.see('6,582.35万');
  await phone.button('关注').dblclick();
  await phone.button('取消关注').waitFor();
  expect(phone.asked('/project/mark').map(({body}) => body)).toEqual([{projectId: 9001, markFlag: true}]);
  expect(phone.asked('/assigned_task/list')).toHaveLength(2);
});
