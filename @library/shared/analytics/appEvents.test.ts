/*
 * Checks a micro-app's event channel at two depths. The first case replaces `collectEvent`, so it
 * sees the names and fields that `appEvents` hands over. The second replaces `send`, so it sees
 * when collectors really send something. That second case is one story told in steps: the
 * signed-in user is state shared by all collectors, and each count depends on the steps before it.
 */
import {type AnalyticsCollector, type CollectListener, reportAs} from '@library/common/analytics';
import * as analytics from '@library/common/analytics';
import appEventBus from '@library/core/eventBus';
import {expect, it, vi} from 'vitest';
import {appEvents} from './appEvents';

it('names each event as its row or the app says, with what all have in common', () => {
  const heard: Parameters<CollectListener>[] = [];
  vi.spyOn(analytics.AnalyticsCollector.prototype, 'collectEvent').mockImplementation((...event) => {
    heard.push(event as Parameters<CollectListener>);
  });
  const channel = appEvents({appId: 1776, appName: 'prm_app', common: () => ({source: '渠道'})});
  const report = channel.reporters({
    seen: {event: 'content_exposure', func_type: '首页'},
    // It has no `event` of its own, so the usual name `func_operation` is expected.
    chosen: (func_value: string) => ({func_type: '选择', func_value}),
  });
  report.seen();
  report.chosen('华东');
  // The page's own `source` is spread after the common one, so `ostrel_app` replaces `渠道` here.
  channel.pageView('HomePage', 'CostDetail');

  expect(heard).toEqual([
    ['content_exposure', {params: {source: '渠道', func_type: '首页'}}],
    ['func_operation', {params: {source: '渠道', func_type: '选择', func_value: '华东'}}],
    [
      'page_flow',
      {params: {source: 'ostrel_app', source_page: 'HomePage', current_page: 'CostDetail', ext_info: ''}},
    ],
  ]);
});

it('sends once somebody is signed in, also when the app comes later or he is the next user', () => {
  const sending: AnalyticsCollector[] = [];
  vi.spyOn(analytics.AnalyticsCollector.prototype, 'send').mockImplementation(function (
    this: AnalyticsCollector,
  ) {
    sending.push(this);
  });
  // The list is emptied first, so the count covers just what `start` causes before it returns; a
  // later send would be missed.
  const countFor = (start: () => void) => {
    sending.length = 0;
    start();
    return sending.length;
  };
  const user = {employeeId: 1000011} as Parameters<typeof reportAs>[0];
  expect(countFor(() => appEvents({appId: 1, appName: 'early'}))).toBe(0);
  // Sends on signing in that don't come from the app named `early`; they are subtracted so that
  // what remains is due to it.
  const hostsOwn = 2;
  const known = countFor(() => reportAs(user)) - hostsOwn;
  expect(known).toBeGreaterThan(0);
  expect(countFor(() => appEvents({appId: 2, appName: 'late'}))).toBe(1);
  // Empties the store that holds the user, so the third app finds nobody signed in and sends
  // nothing.
  appEventBus.resetStore();
  expect(countFor(() => appEvents({appId: 3, appName: 'signed out'}))).toBe(0);
});
