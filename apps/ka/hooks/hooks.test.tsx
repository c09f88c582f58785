import {createAppNavigator, navActions, navigationReducers} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {act, render, renderHook, waitFor} from '@testing-library/react';
import {Platform} from 'react-native';
import {Provider} from 'react-redux';
import {Toast} from 'vantel';
import {beforeEach, expect, it, vi} from 'vitest';
import {gateway} from '../api/gateway';
import {CommonContext} from '../app/CommonContext';
import type {SaleEmployee} from '../app/user';
import {convertDeptTree, convertSpecialDeptTree, hasMoreLevel} from './deptTree';
import {useDailyReportListScroll, useDailyReportLoopNewInfo, useDept} from './kaHooks';

type Answer = (path: string, fields: unknown) => unknown;
let answer: Answer;
const asked = vi.fn<Answer>();
beforeEach(() => {
  asked.mockReset();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(Toast, 'error').mockReturnValue(1);
  vi.spyOn(gateway, 'exchange').mockImplementation(async ({path}, fields) => {
    asked(path, fields);
    return {status: 200, data: {code: 200, data: await answer(path, fields)}} as never;
  });
});

it('knows of each department how deep it is and the way to it', () => {
  const {deptTree, deptDict} = convertDeptTree([
    {
      department_id: 1,
      department_name: '商业化',
      child_departments: [
        {
          department_id: 2,
          department_name: '商业化-销售',
          child_departments: [{department_id: 3, department_name: '商业化-销售-美妆组'}],
        },
      ],
    },
  ]);
  expect(Object.values(deptDict).map(dept => [dept.label, dept.reverseDepth, dept.fullDeptIdList])).toEqual([
    ['商业化', 3, [1]],
    ['销售', 2, [1, 2]],
    ['美妆组', 1, [1, 2, 3]],
  ]);
  expect([hasMoreLevel(deptTree), deptDict[3]?.children]).toEqual([true, []]);
  const special = convertSpecialDeptTree([{departmentId: 3, departmentName: '美妆组'}]);
  expect([hasMoreLevel(special.deptTree), special.deptDict[3]]).toEqual([
    false,
    {value: 3, label: '美妆组', type: 1, reverseDepth: 1, fullDeptName: '美妆组', fullDeptIdList: [3]},
  ]);
});

it('ends loading departments also after a failure, and asks for the default one until it is known', async () => {
  answer = () => Promise.reject(new Error('offline'));
  const {result, rerender} = renderHook(enabled => useDept(enabled), {initialProps: false});
  expect([result.current.deptLoading, asked.mock.calls.length]).toEqual([true, 0]);
  rerender(true);
  await waitFor(() =>
    expect(result.current).toMatchObject({deptLoading: false, hasFailed: true, deptTree: []}),
  );
  answer = () => ({items: [{department_id: 1, department_name: '商业化'}]});
  act(() => result.current.reload());
  await waitFor(() =>
    expect(result.current).toMatchObject({hasFailed: false, deptDict: {1: {label: '商业化'}}}),
  );

  const {getDefaultDeptId} = result.current;
  asked.mockClear();
  answer = () => Promise.reject(new Error('offline'));
  expect(await getDefaultDeptId()).toBeUndefined();
  answer = () => ({dept_id: 120311});
  expect([await getDefaultDeptId(), await getDefaultDeptId()]).toEqual([120311, 120311]);
  expect(asked).toHaveBeenCalledTimes(2);
});

it('asks for news while the page is seen, and lights no dot again that was just cleared', async () => {
  vi.useFakeTimers();
  let news: ReturnType<typeof useDailyReportLoopNewInfo>;
  const List = () => {
    news = useDailyReportLoopNewInfo({reportDate: '2024-05-14'});
    return null;
  };
  const Navigator = createAppNavigator({List, Notices: () => null} as never, 'List' as never);
  const host = storeFactory(navigationReducers);
  const pageOf = (auth_employee: SaleEmployee) => (
    <CommonContext value={{userInfo: {auth_employee, opt_employee: {employee_id: 11}}} as never}>
      <Provider store={host} context={context}>
        <Provider store={host}>
          <Navigator />
        </Provider>
      </Provider>
    </CommonContext>
  );
  const wait = (time = 0) => act(() => vi.advanceTimersByTimeAsync(time));
  const polls = () => asked.mock.calls.filter(([path]) => path.includes('light')).map(([, fields]) => fields);

  answer = () => ({items: [{type: 1, light: true}]});
  const {rerender} = render(pageOf({employee_id: 11, is_front_line: true}));
  await wait();
  expect(news!).toMatchObject({hasNewComment: true, hasNewCopyDaily: false});

  // The next question is on its way while the user looks at the comments.
  let late: (data: unknown) => void = () => {};
  answer = path => (path.includes('light') ? new Promise(resolve => (late = resolve)) : {});
  await wait(30_000);
  await act(() => news.cancelNewDataDot(1));
  late({items: [{type: 1, light: true}]});
  await wait();
  expect(news!.hasNewComment).toBe(false);
  expect(polls()).toEqual([{has_new_mention: true}, {has_new_mention: true}]);

  answer = () => ({items: [{type: 1, light: true}]});
  await act(async () => void host.dispatch(navActions.navigate({routeName: 'Notices'} as never)));
  await wait(90_000);
  expect(polls()).toHaveLength(2);
  await act(async () => void host.dispatch(navActions.navigateBack(undefined)));
  rerender(pageOf({employee_id: 12}));
  await wait();
  expect(polls().at(-1)).toEqual({has_new_mention: true, report_date: '2024-05-14'});
  await act(() => news.cancelNewDataDot(1));
  expect([news!.hasNewComment, asked.mock.calls.filter(([path]) => path.includes('visit')).length]).toEqual([
    true,
    1,
  ]);

  // No news, told without a list, puts the dot out and doesn't end the questions.
  answer = () => ({});
  await wait(30_000);
  expect(news!.hasNewComment).toBe(false);
  answer = () => ({items: [{type: 2, light: true}]});
  await wait(30_000);
  expect(news!.hasNewCopyDaily).toBe(true);
});

it('slides the header away down the list and back up it, on iPhones', () => {
  const offsets: number[] = [];
  const {result} = renderHook(() => useDailyReportListScroll(offset => offsets.push(offset)));
  const scrollTo = (y: number, height = 2000) =>
    result.current.onScroll({
      nativeEvent: {contentOffset: {y}, layoutMeasurement: {height: 600}, contentSize: {height}},
    } as never);
  scrollTo(100);
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  [100, 200, 170, 1400, 0].forEach(y => scrollTo(y));
  expect(offsets).toEqual([100, 150, 120, 0]);
  scrollTo(90);
  scrollTo(0, 200);
  expect(offsets.slice(4)).toEqual([90, 0]);
});
