import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {bizAnalysisApi, planningApi, tamskApi} from '../../api/operations';
import {EventNavigationCard} from './EventNavigationCard';

const activities = [
  {id: 9006, name: '618大促攻坚', startDate: '05-01', endDate: '06-20'},
  {id: 9901, name: '年度活动', startDate: '01-01', endDate: '12-31', isSpecialProject: true},
];

/** Shows the card of a user. Without `notes` the activities can't be loaded. */
async function showCard(isFrontLine: boolean, notes: object | undefined, reports: number) {
  const answer = (data: unknown) => ({data}) as never;
  const user = {employee_id: 9, is_front_line: isFrontLine};
  vi.spyOn(tamskApi.getSaleInfo.backend, 'send').mockResolvedValue(answer({auth_employee: user}));
  const load = vi.spyOn(planningApi.getProjectNoteList.backend, 'send').mockImplementation(async () => {
    if (!notes) throw new Error('offline');
    return answer(notes);
  });
  const ask = vi
    .spyOn(bizAnalysisApi.getComponentAuth.backend, 'send')
    .mockImplementation(async operation =>
      answer(
        operation === bizAnalysisApi.getComponentAuth
          ? {items: ['in_group_in_push']}
          : {total_count: reports},
      ),
    );
  const {container} = render(<EventNavigationCard />, {wrapper: InHost});
  return {container, load, ask};
}
const card = () => screen.getByTestId('事件导航');
const reads = (text: string) => vi.waitFor(() => expect(card().textContent).toBe(text));

it("opens a salesperson's activities and reports", async () => {
  const opened = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  vi.setSystemTime(new Date(2024, 4, 15, 15, 35));
  const {load, ask} = await showCard(true, {projectInfos: activities, endingSoonCount: 1}, 4);
  await reads(
    '事件导航活动查看1个即将截止详情618大促攻坚05-01 ~ 06-20年度活动01-01 ~ 12-31客户报告分享入团入推可发送: 4',
  );
  for (const text of ['618大促攻坚', '年度活动', '详情', '可发送: 4'])
    fireEvent.click(screen.getByText(text));
  const from = 'HomePage';
  expect(opened.mock.calls.map(([page]) => page)).toEqual([
    {appKey: 'ka', routeName: 'ProjectDetail', params: {projectId: 9006, name: '618大促攻坚', from}},
    {appKey: 'ka', routeName: 'SpecialProjectDetail', params: {specialId: 9901, from}},
    {appKey: 'ka', routeName: 'SpecialProjectList', params: {status: 1}},
    {appKey: 'ka', routeName: 'DailyAnalysis', params: {_id: 'igip'}},
  ]);
  expect([...load.mock.calls, ...ask.mock.calls].map(([, fields]) => fields)).toEqual([
    {count: 3},
    {sales_id: 9, in_view_scope: true},
    {
      sales_id: 9,
      this_period_start_date: '2024-05-14',
      this_period_end_date: '2024-05-14',
      last_period_start_date: '2024-05-14',
      last_period_end_date: '2024-05-14',
      order_by: 'perf_cost',
      order: 'desc',
      page_size: 1,
      page_number: 1,
    },
  ]);
});

it.each([
  ['reports alone', {}, 4, 'flex 事件导航客户报告分享入团入推可发送: 4'],
  [
    'activities alone',
    {projectInfos: activities.slice(0, 1)},
    0,
    'flex 事件导航活动查看详情618大促攻坚05-01 ~ 06-20',
  ],
  ['nothing', {}, 0, 'none 事件导航'],
])('shows %s, and takes no room for nothing', async (_case, notes, reports, seen) => {
  await showCard(true, notes, reports);
  await vi.waitFor(() => expect(`${getComputedStyle(card()).display} ${card().textContent}`).toBe(seen));
});

it('tells that the activities are missing', async () => {
  const tell = vi.spyOn(Toast, 'error').mockReturnValue(0);
  await showCard(true, undefined, 4);
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
});

it('is for those who work with customers', async () => {
  const {container, load} = await showCard(false, {projectInfos: activities}, 4);
  await vi.waitFor(() => expect(tamskApi.getSaleInfo.backend.send).toHaveBeenCalled());
  await vi.waitFor(() => expect(container.textContent).toBe(''));
  expect(load).not.toHaveBeenCalled();
});
