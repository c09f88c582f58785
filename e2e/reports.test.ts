import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({samplesOnly: true});

const named = (name: string, application?: number) =>
  phone
    .events(application)
    .filter(event => event.name === name)
    .map(({params}) => params);

it('tells of each page once: where the user came from, how long he stayed, and nothing of his session', async () => {
  const token = phone.sandbox.openSession(1000001);
  await phone.start(token);
  await phone.seeTab('首页');
  await expect.poll(() => named('page_flow')).toHaveLength(1);

  await phone.open({
    appKey: 'crm',
    routeName: 'CustomerDetail',
    params: {customer_id: '9', webViewHeaders: {'App-Portal-User-Session': token}},
  });
  await phone.see('负责人 张伟');
  await expect.poll(() => named('page_duration')).toHaveLength(2);

  expect(named('page_flow')).toEqual([
    expect.objectContaining({current_page: 'HomePage', current_page_id: 'PF0001'}),
    {
      source_page: 'HomePage',
      source_page_id: 'PF0001',
      current_page: 'CustomerDetail',
      current_page_id: 'PF0058',
      enter_type: 'appNavigate',
      ext_info: {
        source_app: 'ostrel_app',
        current_app: 'crm',
        params: {customer_id: '9', webViewHeaders: {'App-Portal-User-Session': '…'}},
      },
    },
  ]);
  expect(named('page_duration')[1]).toMatchObject({page_name: 'HomePage', page_duration_time: 1});
  await expect
    .poll(() => named('module_exposure', 428032))
    .toContainEqual(
      expect.objectContaining({module_id: 'ostrel_app_CustomerManager', module_title: '客户管理'}),
    );
  expect(JSON.stringify(phone.sandbox.log())).not.toContain(token);
});

it('asks for a rating when one is due, and takes the advice', async () => {
  const order = {method: 'POST', body: JSON.stringify({event: 'page_flow'})};
  await fetch(`${phone.url}/sandbox/survey/due`, order);
  const told = (what: string) => phone.sandbox.log().filter(({path}) => path === `/survey/${what}`);
  await phone.start(1000001);
  await phone.see('张伟');
  await expect.poll(() => told('init')).toHaveLength(1);
  await phone.tab('我的').click();
  await phone.page.getByText('向我们提建议').click();
  await phone.seePage('Pellumo意见反馈');
  await expect
    .poll(() => told('submit').map(({body}) => body))
    .toMatchObject([{userId: '1000001', data: {satisfaction: {val: {id: 'advice'}}}}]);
  expect(told('show')).toHaveLength(1);
});
