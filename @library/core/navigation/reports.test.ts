import {expect, it, vi} from 'vitest';
import {hostServices} from '../hostServices';
import {storeFactory} from '../store';
import {createNavigator, navActions, navigationReducers} from '.';

it('tells of every move once, and of none that failed', async () => {
  const moved = vi.spyOn(hostServices, 'pageMoved');
  const report = vi.spyOn(hostServices, 'reportError').mockImplementation(() => {});
  const Page = () => null;
  createNavigator('ostrel_app', {HomePage: Page, MyPage: Page, Setting: Page} as never);
  createNavigator('crm' as never, {CustomerList: Page} as never);
  const store = storeFactory(navigationReducers);
  const params = {customer: '9'};
  for (const action of [
    navActions.navigateReset({routeName: 'HomePage'}),
    navActions.navigate({routeName: 'MyPage'}),
    navActions.navigate({routeName: 'Nowhere'}),
    navActions.navigateReplace({routeName: 'Setting'}),
    navActions.navigateBack(undefined),
    navActions.appNavigate({appKey: 'crm', params}),
    navActions.appNavigate({appKey: 'nobody'}),
    navActions.navigateBack(undefined),
    // Nothing is left to go back to: the home page comes without a word.
    navActions.navigateBack(undefined),
  ]) {
    store.dispatch(action);
  }
  await Promise.resolve();

  const told = moved.mock.calls.map(([{enter_type, source_page, current_page}]) =>
    [enter_type, source_page, current_page].join(' '),
  );
  expect(told.slice(1)).toEqual([
    'next HomePage MyPage',
    'replace MyPage Setting',
    'prev Setting HomePage',
    'appNavigate HomePage CustomerList',
    'appNavigateBack CustomerList HomePage',
  ]);
  expect(moved.mock.calls[5]?.[0]).toMatchObject({
    ext_info: {source_app: 'crm', current_app: 'ostrel_app'},
    left: {page_name: 'CustomerList', routeParams: params},
  });
  expect(report.mock.calls.map(([, {position}]) => position)).toEqual([
    'routeError-app内路由跳转,路由不存在',
    'routeError-应用 nobody 还没有被注册~',
  ]);
});
