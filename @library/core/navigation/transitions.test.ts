import {expect, it} from 'vitest';
import {createInitialRouteState} from './routeState';
import {
  appNavigate,
  appNavigateBack,
  navigate,
  navigateBack,
  navigateReplace,
  navigateReset,
  type Outcome,
} from './transitions';
import type {NavState} from './types';

const pages: Record<string, string[]> = {
  ostrel_app: ['LoginHome', 'HomePage', 'OstrelScan', 'MyPage'],
  crm: ['CustomerList', 'CustomerDetail'],
};
const apps = {
  has: (app: string) => app in pages,
  defaultRouteName: (app: string) => pages[app]?.[0] ?? '',
  routeNames: (app: string) => pages[app] ?? [],
};

/** "ostrel_app: HomePage | crm: CustomerList, CustomerDetail" */
const draw = (nav: NavState) =>
  nav.routes.map(app => `${app.routeName}: ${app.routes.map(page => page.routeName).join(', ')}`).join(' | ');

const next = (nav: NavState, routeName: string, params?: object) =>
  navigate(nav, {routeName, params}, apps).nav;
const open = (nav: NavState, appKey: string, options = {}) =>
  appNavigate(nav, {appKey, ...options}, apps).nav;

const home = createInitialRouteState('ostrel_app', 'HomePage');
const scan = next(home, 'OstrelScan');
const list = open(home, 'crm');
const detail = next(list, 'CustomerDetail');
const twoDetails = next(detail, 'CustomerDetail');

it.each<[string, Outcome, string]>([
  ['an app opens on its first page', {nav: list}, 'ostrel_app: HomePage | crm: CustomerList'],
  ['a reset leaves one app', {nav: open(detail, 'crm', {isReset: true})}, 'crm: CustomerList'],
  [
    'the scan page goes when it opens an app',
    {nav: open(scan, 'crm')},
    'ostrel_app: HomePage | crm: CustomerList',
  ],
  [
    'the scan page stays when asked to',
    {nav: open(scan, 'crm', {params: {keepOstrelScan: true}})},
    'ostrel_app: HomePage, OstrelScan | crm: CustomerList',
  ],
  [
    'a link says no as a text',
    {nav: open(scan, 'crm', {params: {keepOstrelScan: 'false'}})},
    'ostrel_app: HomePage | crm: CustomerList',
  ],
  [
    'the scan page goes with the host that was opened for it',
    {nav: open(open(list, 'ostrel_app', {routeName: 'OstrelScan'}), 'crm')},
    'ostrel_app: HomePage | crm: CustomerList | crm: CustomerList',
  ],
  [
    'the scan page is replaced by a page of the host',
    {nav: next(scan, 'MyPage')},
    'ostrel_app: HomePage, MyPage',
  ],
  [
    'back closes one page',
    navigateBack(twoDetails, undefined),
    'ostrel_app: HomePage | crm: CustomerList, CustomerDetail',
  ],
  ['back by two', navigateBack(twoDetails, -2), 'ostrel_app: HomePage | crm: CustomerList'],
  [
    'back to a name',
    navigateBack(twoDetails, {routeName: 'CustomerList'}),
    'ostrel_app: HomePage | crm: CustomerList',
  ],
  ['back on the first page closes the app', navigateBack(list, -1), 'ostrel_app: HomePage'],
  [
    'back to the upper of two equal apps',
    appNavigateBack(open(open(detail, 'crm'), 'ostrel_app'), {appKey: 'crm'}),
    'ostrel_app: HomePage | crm: CustomerList, CustomerDetail | crm: CustomerList',
  ],
  [
    'back to a page of an app',
    appNavigateBack(open(twoDetails, 'ostrel_app'), {appKey: 'crm', routeName: 'CustomerList'}),
    'ostrel_app: HomePage | crm: CustomerList',
  ],
  ['back with one app open goes home', appNavigateBack(scan, -3), 'ostrel_app: HomePage'],
  [
    'replace',
    navigateReplace(detail, {routeName: 'CustomerList'}),
    'ostrel_app: HomePage | crm: CustomerList, CustomerList',
  ],
  [
    'reset within the app',
    navigateReset(twoDetails, {routeName: 'CustomerDetail'}),
    'ostrel_app: HomePage | crm: CustomerDetail',
  ],
])('%s', (_what, {nav, refusal}, drawn) => {
  expect(refusal).toBeUndefined();
  expect(draw(nav)).toBe(drawn);
  expect(nav.index).toBe(nav.routes.length - 1);
  expect(nav.currentName).toBe(nav.routes.at(-1)?.routes.at(-1)?.routeName);
});

it.each<[string, Outcome, NavState | 'home', string | undefined, string]>([
  [
    'an unknown app',
    appNavigate(list, {appKey: 'nope'}, apps),
    list,
    '应用 nope 不存在, 请联系Pellumo值班号~',
    '应用 nope 还没有被注册~',
  ],
  [
    'an unknown page of another app',
    appNavigate(home, {appKey: 'crm', routeName: 'Nope'}, apps),
    home,
    '页面 Nope 不存在, 请联系Pellumo值班号~',
    '应用 crm的页面Nope 不存在~',
  ],
  [
    'an unknown page of the same app',
    navigate(list, {routeName: 'Nope'}, apps),
    list,
    undefined,
    'app内路由跳转,路由不存在',
  ],
  ['back by more pages than there are', navigateBack(detail, -2), 'home', undefined, 'app内路由回退'],
  [
    'back to a page that is not open',
    navigateBack(detail, {routeName: 'Nope'}),
    'home',
    undefined,
    'app内路由回退',
  ],
  ['back by nothing', appNavigateBack(detail, 0), 'home', undefined, 'global'],
  [
    'back to an app that is not open',
    appNavigateBack(detail, {appKey: 'ka'}),
    'home',
    undefined,
    '返回到指定app',
  ],
])('%s is refused', (_what, {nav, refusal}, left, toast, info) => {
  expect([refusal?.toast, refusal?.additionalInfo]).toEqual([toast, info]);
  if (left === 'home') expect(draw(nav)).toBe('ostrel_app: HomePage');
  else expect(nav).toBe(left);
});

it('comes home to the first page of the user, which stays as it is where it lies at the ground', () => {
  for (const nav of [home, scan, twoDetails]) {
    expect(navigateBack(nav, -5).nav.routes).toEqual(home.routes);
  }
  expect(draw(navigateBack(scan, -5, {appKey: 'crm', routeName: 'CustomerList'}).nav)).toBe(
    'crm: CustomerList',
  );
  const signIn = createInitialRouteState('ostrel_app', 'LoginHome');
  expect(navigateBack(signIn, -1, null).nav.routes).toEqual(signIn.routes);
});

it('keeps the keys of open apps apart, also after a double tap', () => {
  const twice = open(open(home, 'crm', {key: 'crm'}), 'crm', {key: 'crm'});
  expect(new Set(twice.routes.map(({key}) => key)).size).toBe(3);
});
