/*
 * Tests the hooks that load a project with its targets, tasks and remembered department, and the
 * part that offers to reload what failed. Server calls are replaced with prepared answers, and
 * each hook is rendered by itself and awaited until it settles. The error toast is replaced before
 * each test, so messages can be checked without being shown.
 */
import {AnalyticsCollector} from '@library/common/analytics';
import {appStorage} from '@library/common/session';
import {act, fireEvent, render, renderHook, screen, waitFor} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Toast} from 'vantel';
import {beforeEach, expect, it, vi} from 'vitest';
import {answersTo} from '../../../api/answers.sample';
import {CommonContext, type CommonContextValue} from '../../../app/CommonContext';
import {PlanningContext, type PlanningContextValue} from '../../../app/PlanningContext';
import {indexApi, projectApi} from '../../../projects/api';
import {ISSUE_CHANNEL, ISSUE_STATUS, PROJECT_CATEGORY} from '../../../projects/constants';
import type {CustomerFilterValue} from '../../../projects/model/customerFilter';
import {MissingParts} from '../MissingParts';
import {useDeptCache} from './useDeptCache';
import {useIndexTargetOverview} from './useIndexTargetOverview';
import {useProject} from './useProject';
import {useProjectIssueList} from './useProjectIssueList';

const {CULTIVATE, INCENTIVE, SPECIAL_PROJECT} = PROJECT_CATEGORY;

let toast: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
});

/**
 * Loads a project through `useProject` and returns its data once loading has ended, whether well
 * or badly. `targets` is a function so that a rejected promise comes into being only when the
 * request is made; `project` adds fields to the answer or replaces them.
 */
const open = async (category: number, targets: () => Promise<unknown>, project: object = {}) => {
  const data = {id: 9001, name: '项目', category, ...project};
  answersTo(projectApi.getProjectDetail).mockResolvedValue(data);
  answersTo(indexApi.getProjectIndexTarget).mockImplementation(targets as never);
  const {result} = renderHook(() => useProject(9001, 'appLink'));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result.current.data;
};

it('shows a salon only with its targets, and all else without', async () => {
  const periods = [{startTime: '2024-05-01', endTime: '2024-05-14'}];
  const salon = await open(CULTIVATE, async () => periods);
  expect(salon?.indexTargetList).toEqual(periods);

  // The same periods are on offer, but the strict comparison shows that the result has no targets
  // next to `detailInfo`.
  const project = await open(SPECIAL_PROJECT, async () => periods);
  expect(project).toEqual({detailInfo: expect.objectContaining({id: 9001})});

  // For a salon a failure of the targets alone leaves no data at all, although the project itself
  // was loaded. The message must appear once over all three loads, so the first two were silent.
  const failed = await open(CULTIVATE, () => Promise.reject({message: '系统繁忙'}));
  expect(failed).toBeUndefined();
  expect(toast).toHaveBeenCalledExactlyOnceWith('系统繁忙');
});

it('has failed when the answer holds no project', async () => {
  // The request succeeds here; it is the missing project in the answer that has to count as an
  // error and be told once.
  answersTo(projectApi.getProjectDetail).mockResolvedValue({} as never);
  const {result} = renderHook(() => useProject(9001, 'appLink'));
  await waitFor(() => expect(result.current.error).toBeTruthy());
  expect(toast).toHaveBeenCalledOnce();
});

it('tells of the activity and the special project that are looked at, once they are known', async () => {
  // Replacing the method on the prototype catches the events of all collectors, whichever instance
  // sends them.
  const collect = vi.spyOn(AnalyticsCollector.prototype, 'collectEvent').mockReturnValue(undefined as never);
  await open(INCENTIVE, vi.fn(), {specialId: 9901, activityProjectInfoVo: {activityId: 601}});
  const told = collect.mock.calls.map(
    ([, options]) => (options as {params: {ext_info: unknown}}).params.ext_info,
  );
  // Order and types both matter: the activity's event carries the project id as a string, the
  // special project's as a number.
  expect(told).toEqual([
    {from: 'appLink', projectId: '9001', activityId: 601},
    {from: 'appLink', projectId: 9001, specialId: 9901, currPage: 'ProjectDetail'},
  ]);
});

type Case = [
  name: string,
  stored: string | null,
  more: {isFrontLineSale?: boolean; deptId?: number},
  chosen: number | undefined,
];

// `constructor` is no number, and it is also a name that plain objects inherit, so a careless
// lookup by that key would find something. The last case shows that a department already in the
// filter isn't overwritten by the stored one.
it.each<Case>([
  ['the one chosen last', '121', {}, 121],
  ['none for who has chosen none', null, {}, undefined],
  ['none when nobody can read what is stored', 'constructor', {}, undefined],
  ['none for salespeople', '121', {isFrontLineSale: true}, undefined],
  ['the one that is set already', '121', {deptId: 5}, 5],
])('begins with a department: %s', async (_name, stored, {isFrontLineSale = false, deptId}, expected) => {
  // The key ends in 7, the employee id given in the context below, so the choice belongs to one
  // employee.
  if (stored) await appStorage.setItem('project_detail_dept_cache_7', stored);
  const wrapper = ({children}: {children: ReactNode}) => (
    <CommonContext.Provider
      value={
        {userPhase: 'ready', userInfo: {auth_employee: {employee_id: 7}}} as unknown as CommonContextValue
      }
    >
      <PlanningContext.Provider value={{isFrontLineSale} as PlanningContextValue}>
        {children}
      </PlanningContext.Provider>
    </CommonContext.Provider>
  );
  // A plain variable takes the place of React state: the updater is applied to it at once, and no
  // new render follows.
  let filterValue = {deptId} as CustomerFilterValue;
  renderHook(
    () => useDeptCache({filterValue, setFilterValue: update => void (filterValue = update(filterValue))}),
    {wrapper},
  );
  // Lets the pending read of the storage finish first. Waiting for the expected value wouldn't do,
  // as undefined is there from the start and would pass too early.
  await act(async () => {});
  expect(filterValue.deptId).toBe(expected);
});

it('offers to load what is missing from a project, and only that', () => {
  const [figures, tasks] = [vi.fn(), vi.fn()];
  const show = (hasFailed: boolean) => (
    <MissingParts
      parts={[
        {hasFailed: false, reload: figures},
        {hasFailed, reload: tasks},
      ]}
    />
  );
  // With nothing failed there is no text at all, not even a heading.
  const {container, rerender} = render(show(false));
  expect(container.textContent).toBe('');
  rerender(show(true));
  fireEvent.click(screen.getByText('刷新'));
  // Only the failed part is loaded again: no call for the figures, one for the tasks.
  expect([figures, tasks].map(({mock}) => mock.calls.length)).toEqual([0, 1]);
});

it("knows which of a project's tasks are running, and the one for enrolling also when it has ended", async () => {
  // The id tells status and channel apart: 10 * 2 + 4 = 24 is channel 4 with status 2. Each
  // channel has one ended and one running task, the ended ones first.
  const tasks = [ISSUE_STATUS.DONE, ISSUE_STATUS.DOING].flatMap(status =>
    Object.values(ISSUE_CHANNEL).map(channel => ({assignedTaskId: 10 * status + channel, channel, status})),
  );
  const load = answersTo(projectApi.getIssueList).mockResolvedValue(tasks);
  const {result} = renderHook(() => useProjectIssueList(9003));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(load).toHaveBeenCalledExactlyOnceWith({projectId: 9003});
  const {enrollIssue, doingShareIssue, doingFormIssue} = result.current;
  // The single task is wrapped in a list so that all three can be read alike, and `?.` turns a
  // missing task into undefined instead of an error.
  const ids = [[enrollIssue], doingShareIssue, doingFormIssue].map(list =>
    list.map(one => one?.assignedTaskId),
  );
  // 31 is the ended enrolment task, while the share and form lists hold only ids in the twenties,
  // the running ones.
  expect(ids).toEqual([[31], [22, 23], [24, 25, 26, 27]]);
});

it('measures a salon by its own audience, and offers to load its targets again', async () => {
  // Only the first call fails; the next one gets the answer set below.
  const load = answersTo(indexApi.getIndexTargetOverview).mockRejectedValueOnce(new Error('offline'));
  load.mockResolvedValue([{timeProgress: 50}]);
  const audience = {customerType: [1], customerLevel: [2], industryTagList: [3]};
  const salon = {id: 9002, name: '沙龙', category: CULTIVATE, ...audience};
  const filter = {projectId: 9002, customerItemType: 2, departmentId: 12};
  const {result} = renderHook(() => useIndexTargetOverview(filter, salon));
  // The retry function is offered only after the failure, so its presence shows that the first
  // load has ended.
  await waitFor(() => expect(result.current.onTargetRetry).toBeDefined());
  act(() => result.current.onTargetRetry?.());
  // Once the second load succeeds the retry function has to be gone again, or this comparison of
  // the whole result would fail.
  await waitFor(() => expect(result.current).toEqual({dataIndexTarget: [{timeProgress: 50}]}));
  // The request joins the salon's audience with the filter and carries nothing else of the
  // project, such as its name or category.
  expect(load).toHaveBeenLastCalledWith({...audience, ...filter});
});
