/*
 * Checks analytics from the call that reports an event to what a listener or the service receives.
 * Many tests put a recorder in place of a collector's collectEvent and compare what it caught; the
 * tests of listeners and of delivery let the real method run. Collectors, tracked page, usage
 * record and signed-in user live in modules and outlast a test, so state that one test leaves
 * behind can reach the next.
 */
import {AppState} from 'react-native';
import {beforeEach, expect, it, vi} from 'vitest';
import {Toast} from 'vantel';
import {DebugSettings} from '../config/debugSettings';
import {settings} from '../config/settings';
import {userInstance} from '../session';
import type {UserInfo} from '../session/types';
import {appStorage} from '@platform/storage';
import {
  AnalyticsCollector,
  collectAppOpen,
  type CollectListener,
  collectPageFlow,
  getTimeLocalStore,
  pickVeskData,
  reportAs,
  reportPageMove,
  unifiedVeskCollectEventListener,
  UnifiedVeskCollector,
  updateTimeLocalStore,
  VeskCollector,
  VeskToastHelper,
} from '.';
import {watchAppUse} from './unifiedCollector';

/** What a collector is given from now on. */
function listenTo(collector: typeof VeskCollector) {
  // The array is handed out before anything is recorded and grows with later calls. The mock
  // replaces the real method, so recorded events are neither sent nor passed to the collector's
  // listeners.
  const events: Parameters<CollectListener>[] = [];
  vi.spyOn(collector, 'collectEvent').mockImplementation((...event) => {
    events.push(event as Parameters<CollectListener>);
  });
  return events;
}

beforeEach(() => {
  // The helper is one object for all tests, and collectPageFlow overwrites both names; without
  // this reset, page ids and toast texts would depend on the order of the tests.
  VeskToastHelper.setCurrentRouteName('HomePage');
  VeskToastHelper.setCurrentAppName('ostrel_app');
});

// In the second case the token's value holds %26. Decoded first, it would become & and seem to end
// the token there, leaving a rest of it in the address; hence the removal before the decoding. In
// the third case the lone percent sign makes decodeURIComponent throw.
it.each<[string, object, unknown]>([
  ['decoded', {url: 'https%3A%2F%2Fa.example%2F%3Fq%3D1'}, 'https://a.example/?q=1'],
  [
    'without the session',
    {url: 'https://a.example/?zornToken=%7B%22a%22%3A%22b%26c%22%7D&q=%E6%99%A8'},
    'https://a.example/?q=晨',
  ],
  ['as it is when it can not be decoded', {url: '100%'}, '100%'],
  ['empty without one', {}, ''],
  ['empty when it is no text', {url: 5}, ''],
])('tells the address of a web page: %s', (_how, routeParams, expected) => {
  const events = listenTo(VeskCollector);
  const ext_info = {source_app: 'ostrel_app', current_app: 'ostrel_app'};
  collectPageFlow({current_page: 'OstrelCommonWebViewPage', ext_info, routeParams: {...routeParams}});
  collectPageFlow({current_page: 'HomePage', ext_info});
  expect(events[0]?.[1].params).toHaveProperty('extra_params', expected);
  expect(events[1]?.[1].params).not.toHaveProperty('extra_params');
});

it('hands on no session, no callbacks and nothing that hangs on the screen', () => {
  const heard = vi.fn();
  const fails = () => {
    throw new Error('a listener fails');
  };
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // The failing listener is added first. Listeners run in the order of adding, so the second one
  // gets its call only if the error is caught inside the loop.
  VeskCollector.addCollectListener(fails);
  VeskCollector.addCollectListener(heard);
  const page = {children: [] as unknown[]};
  page.children.push(page);
  VeskCollector.collectEvent('func_operation', {
    params: {
      url: 'https://a.example/?zorn_token=secret&x=1',
      headers: {'App-Portal-User-Session': 'secret'},
      onDone: () => {},
      element: {$$typeof: Symbol.for('react.element'), props: {page}},
      store: new Map(),
    },
  });
  VeskCollector.removeCollectListener(fails);
  VeskCollector.removeCollectListener(heard);
  expect(JSON.parse(JSON.stringify(heard.mock.calls))).toEqual([
    [
      'func_operation',
      {params: {url: 'https://a.example/?zorn_token=…&x=1', headers: {'App-Portal-User-Session': '…'}}},
    ],
  ]);
});

it('counts a stay for the app that was left, and afresh when the app was entered again', async () => {
  vi.useFakeTimers({toFake: ['Date'], now: 1_000_000});
  const events = listenTo(VeskCollector);
  const shared = listenTo(UnifiedVeskCollector);
  await updateTimeLocalStore(() => ({enterTime: 1_000_000, openAppCount: 3}));
  const open = async (source_app: string, source_page: string, current_app: string, current_page: string) => {
    reportPageMove({
      source_page,
      current_page,
      enter_type: 'appNavigate',
      ext_info: {source_app, current_app},
      routeParams: {},
      left: {page_name: source_page, routeParams: {}},
    });
    // reportPageMove returns nothing to wait for: page_flow is reported at once, page_duration
    // after the usage record has been read.
    await vi.waitFor(() => expect(events.at(-1)?.[0]).toBe('page_duration'));
  };

  // 61,500 ms after the entry at 1,000,000 round up to 62 seconds and to 2 minutes.
  vi.setSystemTime(1_061_500);
  await open('ostrel_app', 'HomePage', 'crm', 'CustomerSearch');
  expect(events.at(-1)?.[1].params).toMatchObject({page_duration_time: 2, page_duration_second_time: 62});
  await vi.waitFor(async () =>
    expect(await getTimeLocalStore()).toMatchObject({pageName: 'CustomerSearch', openAppCount: 3}),
  );

  // A new enterTime means that the app was entered again. The stay then runs from 1,100,000 to
  // 1,101,500, which is 1.5 seconds, rounded up to 2; counted from the last move at 1,061,500 it
  // would be 40.
  await updateTimeLocalStore(() => ({enterTime: 1_100_000}));
  vi.setSystemTime(1_101_500);
  events.push(['', {}]);
  await open('crm', 'CustomerSearch', 'ka', 'CustomerSearch');
  expect(events.at(-1)?.[1].params).toMatchObject({page_duration_second_time: 2});

  events.forEach(event => unifiedVeskCollectEventListener(...event));
  // Page events are told by page_path and module events by module_id. HomePage brings no module
  // events here, and the second move ends the module that the first one opened.
  expect(shared.map(([name, {params}]) => [name, params?.['page_path'] ?? params?.['module_id']])).toEqual([
    ['page_exposure', 'crm/CustomerSearch'],
    ['module_exposure', 'ostrel_app_CustomerManager'],
    ['page_duration', 'ostrel_app/HomePage'],
    ['page_exposure', 'ka/CustomerSearch'],
    ['page_duration', 'crm/CustomerSearch'],
    ['module_duration', 'ostrel_app_CustomerManager'],
  ]);
});

it('measures how long the app is in front', () => {
  vi.useFakeTimers();
  const events = listenTo(UnifiedVeskCollector);
  const state = vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('active');
  let change: (state: 'active' | 'background') => void = () => {};
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_name, listener) => {
    change = listener;
    return {remove() {}} as never;
  });
  watchAppUse();
  change('active');
  change('active');
  vi.advanceTimersByTime(42_000);
  state.mockReturnValue('background');
  change('background');
  vi.advanceTimersByTime(60_000);
  // The 42 seconds in front arrive as 30 and the remaining 12; the 60 seconds in the background
  // add nothing.
  expect(events.map(([name, {params}]) => [name, params?.['duration']])).toEqual([
    ['app_open', undefined],
    ['app_open', undefined],
    ['app_duration', 30],
    ['app_duration', 12],
  ]);
});

it('loses no change of the usage record when several are made at once, nor the record when it can not be read', async () => {
  // A change reads the record, alters it and writes it back. If two of them interleaved, both
  // could read a count of 0 and write 1, or the page name could be lost.
  await Promise.all([
    updateTimeLocalStore(() => ({pageName: 'HomePage'})),
    updateTimeLocalStore(({openAppCount = 0}) => ({openAppCount: openAppCount + 1})),
    updateTimeLocalStore(({openAppCount = 0}) => ({openAppCount: openAppCount + 1})),
  ]);
  // Only the next read fails. The change must then reject instead of writing a record built from
  // nothing, which would erase the count.
  vi.spyOn(appStorage, 'getItem').mockRejectedValueOnce(new Error('locked'));
  await expect(updateTimeLocalStore(() => ({pageName: 'MyPage'}))).rejects.toThrow('locked');
  expect(await getTimeLocalStore()).toEqual({pageName: 'HomePage', openAppCount: 2});
});

it.each([
  [{permission: 'granted'}, 'open'],
  [{permission: 'denied'}, 'closed'],
  [undefined, 'open'],
])('tells at sign-in whether notifications are on', async (notifications, push_switch) => {
  const events = listenTo(VeskCollector);
  vi.stubGlobal('Notification', notifications);
  await collectAppOpen('initialize');
  expect(events).toEqual([['app_open', {params: {open_type: 'initialize', ext_info: {push_switch}}}]]);
});

it('describes a bundle, also one of which little is known', () => {
  expect(pickVeskData({version: '5.1.0', platform: 'Android'}, 'wystan')).toMatchObject({
    bundle_base_version: '5.1.0',
    bundle_platform: 'android',
    bundle_id: -1,
    bundle_source_from: 'wystan',
  });
  expect(pickVeskData(undefined, 'wystan')).toMatchObject({bundle_base_version: '', bundle_platform: ''});
});

it('shows testers what is reported: the kinds that they chose, for as long as they may', () => {
  const debug = vi.spyOn(DebugSettings, 'getDebugSwitch').mockReturnValue(true);
  const toast = vi.spyOn(Toast, 'info').mockReturnValue(1);
  const shows = () =>
    ['func_operation', 'page_flow', 'schema'].map(name => VeskToastHelper.shouldShowToast([name]));
  expect(shows()).toEqual([false, false, false]);
  VeskToastHelper.setSwitch(true);
  // func_operation is on by default, page_flow is off, and schema isn't listed, so it follows the
  // option for others.
  expect(shows()).toEqual([true, false, false]);
  VeskToastHelper.setOptions({page_flow: true});
  expect(shows()).toEqual([true, true, false]);

  const ext_info = {source_app: 'ostrel_app', current_app: 'crm'};
  VeskToastHelper.toast([
    'page_flow',
    {params: {source_page: 'HomePage', current_page: 'CustomerList', enter_type: 'appNavigate', ext_info}},
  ]);
  VeskToastHelper.toast(['func_operation', {params: {source: '首页', func_type: '点击', ext_info: {a: 1}}}]);
  // Without params the text can't be built. toast swallows the error, which is why three calls
  // give two texts.
  VeskToastHelper.toast(['func_operation', {}]);
  // PF0001 belongs to HomePage, the tracked page, because toast doesn't change the page in front.
  // Titles are looked up for the host's pages, so CustomerList of crm stands for itself.
  expect(toast.mock.calls.map(([options]) => (options as {content: string}).content)).toEqual([
    'page_flow(PF0001)\n\n当前页面: CustomerList(CustomerList)\n来源页面: 应用首页(HomePage)\n当前应用: crm\n来源应用: 主应用\n跳转类型: 跨应用前进\n',
    'func_operation\n\n事件编号: \n事件名称: 点击\n当前页面: 首页(HomePage)\n页面编号: \n其他信息: {"a":1}\n',
  ]);
  debug.mockReturnValue(false);
  expect(shows()).toEqual([false, false, false]);
  VeskToastHelper.setSwitch(false);
});

it('names nobody after the end of a session, and the same user with all that his apps have added once he is back', async () => {
  vi.useFakeTimers();
  // Without a host the collector sends nothing, and the outbox keeps the address with which it was
  // first created.
  vi.spyOn(settings, 'analyticsHost', 'get').mockReturnValue('https://analytics.example');
  const sent: {header: {app_id: number; headers: object}; user: object}[] = [];
  vi.stubGlobal('fetch', async (_url: string, {body}: {body: string}) => {
    sent.push(JSON.parse(body));
    return new Response();
  });
  const user = {employeeId: 7, employeeName: '王芳'} as UserInfo;
  const collector = new AnalyticsCollector({appId: 1, appName: 'crm'});
  reportAs(user);
  collector.config({team: '华东'});
  collector.send();
  userInstance.endSession();
  // Header and user are fixed at the moment of this call, before the delivery waits for the
  // device's data. So the event stays nameless although the same user is back before it is sent.
  collector.collectEvent('late');
  reportAs(user);
  collector.collectEvent('back', {params: {page: '客户'}});
  await vi.advanceTimersByTimeAsync(5000);
  const ofApp = sent.filter(({header}) => header.app_id === 1);
  // The end of the session clears the shared identity but leaves the collector's own fields, which
  // go out only while there is an identity. That is why the team is missing from the first event
  // and present in the second.
  expect(ofApp).toMatchObject([
    {header: {headers: {}, custom: '{}'}, user: {}, events: [{event: 'late'}]},
    {
      header: {headers: {user_name: '王芳', team: '华东'}},
      user: {user_unique_id: '7'},
      events: [{event: 'back', params: '{"page":"客户"}'}],
    },
  ]);
  expect(JSON.stringify(ofApp[0])).not.toContain('王芳');
});
