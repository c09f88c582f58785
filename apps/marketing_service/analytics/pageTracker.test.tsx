import {AnalyticsCollector} from '@library/common/analytics';
import {createAppNavigator, navActions, navigationReducers} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {startMicroApp} from '@library/shared/microApp';
import {act, render} from '@testing-library/react';
import {useEffect} from 'react';
import {Provider} from 'react-redux';
import {expect, it, vi} from 'vitest';
import {menuInfoHolder} from '../content/menus';
import {LearningLibraryApp} from '../LearningLibraryApp';
import {useUpdateExtInfo} from './pageTracker';

const updates: ReturnType<typeof useUpdateExtInfo>[] = [];

function Detail() {
  const update = useUpdateExtInfo();
  useEffect(() => {
    updates.push(update);
    update({maxVideoPlayTime: 0});
  }, [update]);
  return null;
}

it('tells of each page once, for how long and with what it said of itself, until the app is left', async () => {
  vi.useFakeTimers({now: 1_000_400, toFake: ['Date']});
  const told: unknown[] = [];
  vi.spyOn(AnalyticsCollector.prototype, 'collectEvent').mockImplementation((name, {params = {}} = {}) => {
    const {current_page: page, page_duration_time: time, source_page: source, ext_info} = params;
    if (name === 'page_flow') told.push(['view', page, params['current_page_id'], ext_info]);
    else told.push([page, time, source, ext_info]);
  });
  const Host = createAppNavigator({MyPage: () => null, Elsewhere: () => null} as never, 'MyPage' as never);
  startMicroApp({
    appKey: 'marketing_service',
    routes: {MarketingBooks: () => null, MaterialDetail: Detail},
    pages: {MarketingBooks: {id: 'PF0048'}},
    Root: LearningLibraryApp,
  });
  const store = storeFactory({
    ...navigationReducers,
    unread: (state = 0, {type}: {type: string}) => (type === 'unread' ? state + 1 : state),
  });
  render(
    <Provider store={store} context={context}>
      <Host />
    </Provider>,
  );
  const go = async (action: Parameters<typeof store.dispatch>[0], seconds = 0) => {
    vi.setSystemTime(Date.now() + seconds * 1000);
    await act(async () => void store.dispatch(action));
  };
  const open = (id: number) => navActions.navigate({routeName: 'MaterialDetail', params: {id}});

  await go(navActions.appNavigate({appKey: 'marketing_service', params: {useBack: true}}));
  await go({type: 'unread'}, 1);
  await go(open(1), 2);
  updates[0]?.({materialId: 1, maxVideoPlayTime: 300});
  await go(navActions.navigateBack(undefined), 300);
  await go(open(2), 0);
  // What is still on its way when a page is left belongs to that page.
  updates[0]?.({materialId: 1});
  menuInfoHolder.update({menuCode: 'menu.discover1.yxbd'});
  await go(navActions.appNavigateBack(undefined), 5);
  await go({type: 'unread'}, 1);
  // A stay belongs to the menu in which it ends.
  await go(navActions.appNavigate({appKey: 'marketing_service'}));
  menuInfoHolder.update({menuCode: 'menu.discover1.xqz'});
  // The end of the session lays the sign-in page over the library.
  await go(navActions.appNavigate({appKey: 'ostrel_app', isReset: true, keepsPages: true}), 2);
  await go(navActions.resume(), 60);
  await go(navActions.appNavigateBack(undefined), 1);
  vi.useRealTimers();

  const lessons = {menuCode: 'menu.discover1.pkt'};
  expect(told).toEqual([
    ['view', 'MarketingBooks', 'PF0048', lessons],
    ['MarketingBooks', 3000, 'MyPage', lessons],
    ['MaterialDetail', 300_000, 'MarketingBooks', {...lessons, materialId: 1, maxVideoPlayTime: 300}],
    ['view', 'MarketingBooks', 'PF0048', lessons],
    ['MarketingBooks', 0, 'MaterialDetail', lessons],
    ['MaterialDetail', 5000, 'MarketingBooks', {menuCode: 'menu.discover1.yxbd', maxVideoPlayTime: 0}],
    ['view', 'MarketingBooks', 'PF0048', {menuCode: 'menu.discover1.yxbd'}],
    ['MarketingBooks', 2000, 'MyPage', {menuCode: 'menu.discover1.xqz'}],
    ['view', 'MarketingBooks', 'PF0048', {menuCode: 'menu.discover1.xqz'}],
    ['MarketingBooks', 1000, 'MyPage', {menuCode: 'menu.discover1.xqz'}],
  ]);
});
