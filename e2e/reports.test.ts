import {expect, it} from 'vitest';
import {takePhone} from './phone';

const phone = takePhone({samplesOnly: true});

/** Reports come in batches, when the phone has nothing else to do. */
const soon = (read: () => unknown) => expect.poll(read);

const named = (name: string, application?: number) =>
  phone
    .events(application)
    .filter(event => event.name === name)
    .map(({params}) => params);

it('tells of each page once: where the user came from, how long he stayed, and nothing of his session', async () => {
  const token = phone.sandbox.openSession(1000001);
  await phone.start(token);
  await phone.seeTab('首页');
  await soon(() => named('page_flow')).toHaveLength(1);

  await phone.open({
    appKey: 'crm',
    routeName: 'CustomerDetail',
    params: {customer_id: '9', webViewHeaders: {'App-Portal-User-Session': token}},
  });
  await phone.see('负责人 张伟');
  await soon(() => named('page_duration')).toHaveLength(2);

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
  await soon(() => named('module_exposure', 428032)).toContainEqual(
    expect.objectContaining({module_id: 'ostrel_app_CustomerManager', module_title: '客户管理'}),
  );
  expect(JSON.stringify(phone.sandbox.log())).not.toContain(token);
});

it('names the user of the moment and nobody before him', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  const next = phone.sandbox.openSession(1000002);
  await phone.page.evaluate(async token => {
    const {appLogin, appLogout} = await hostModule('@library/common/session');
    await appLogout();
    await appLogin(token);
  }, next);
  const reports = () =>
    phone.sandbox
      .log()
      .filter(({path}) => path === '/analytics/v1/json')
      .map(({body}) => body as {user: {user_unique_id?: string}});
  await soon(() => reports().map(({user}) => user.user_unique_id)).toContain('1000002');
  const ofNext = reports().filter(({user}) => user.user_unique_id === '1000002');
  expect(JSON.stringify(ofNext)).not.toMatch(/1000001|张伟/);
});

it('tells which copy of an app runs, and of a hot update that arrives', async () => {
  await phone.start(1000001);
  await phone.seeTab('首页');
  const openCustomer = async () => {
    await phone.open({appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: '9'}});
    await phone.see('负责人 张伟');
  };
  await openCustomer();
  await phone.pressBack();
  await phone.seeTab('首页');
  phone.deliver('newer');
  await openCustomer();
  await soon(() => named('hot_upgrade_download')).toMatchObject([
    {code: 0, bundle_name: 'crm', bundle_version: '2', bundle_source_from: 'wystan'},
  ]);
  const running = {bundle_name: 'crm', bundle_version: '1', bundle_source_from: 'app_build'};
  const ofCustomers = named('hot_upgrade_apply').filter(({bundle_name}) => bundle_name === 'crm');
  expect(ofCustomers).toMatchObject([running, running]);
});

it('asks for a rating when one is due, and takes the advice', async () => {
  const order = {method: 'POST', body: JSON.stringify({event: 'page_flow'})};
  await fetch(`${phone.url}/sandbox/survey/due`, order);
  const told = (what: string) => phone.sandbox.log().filter(({path}) => path === `/survey/${what}`);
  await phone.start(1000001);
  await phone.seeTab('首页');
  await soon(() => told('init')).toHaveLength(1);
  await phone.tab('我的').click();
  await phone.page.getByText('向我们提建议').click();
  await phone.seePage('Pellumo意见反馈');
  await soon(() => told('submit').map(({body}) => body)).toMatchObject([
    {userId: '1000001', data: {satisfaction: {val: {id: 'advice'}}}},
  ]);
  expect(told('show')).toHaveLength(1);
});
