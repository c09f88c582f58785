import {AppState, type AppStateStatus} from 'react-native';
import {expect, it, vi} from 'vitest';
import {VeskCollector} from './hostCollector';
import {describePages} from './pageLabels';
import {UsageReporter} from './usageReporter';

it('tells how long the app and each page were looked at, and nothing of what was only passed or in the back', () => {
  vi.useFakeTimers();
  let change: (state: AppStateStatus) => void = () => {};
  vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('active');
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_name, listener) => {
    change = listener;
    return {remove() {}} as never;
  });
  const told: unknown[] = [];
  const listen = (name: string, {params}: {params?: Record<string, unknown>}) =>
    name === 'content_exposure' && told.push([params?.['ce_type'], params?.['content_duration']]);
  const open = (current_page: string, current_app: string) =>
    VeskCollector.collectEvent('page_flow', {params: {current_page, ext_info: {current_app}}});

  VeskCollector.addCollectListener(listen);
  describePages('crm', {CustomerDetail: {title: '客户明细页'}});
  const reporter = new UsageReporter();
  reporter.init();
  open('HomePage', 'ostrel_app');
  vi.advanceTimersByTime(10_000);
  vi.advanceTimersByTime(2500);
  open('CustomerManage', 'crm');
  vi.advanceTimersByTime(800);
  open('CustomerDetail', 'crm');
  vi.advanceTimersByTime(3000);
  change('inactive');
  change('background');
  vi.advanceTimersByTime(60_000);
  change('active');
  vi.advanceTimersByTime(10_000);
  reporter.release();
  change('background');
  VeskCollector.removeCollectListener(listen);

  expect(told).toEqual([
    ['App整体使用时长', 10],
    ['应用首页', 10],
    ['应用首页', 2.5],
    ['App整体使用时长', 6.3],
    ['客户明细页', 3],
    ['App整体使用时长', 10],
    ['客户明细页', 10],
  ]);
});
