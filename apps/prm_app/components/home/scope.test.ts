import {fetchCaller} from '@library/common/http';
import {appStorage} from '@library/common/session';
import appEventBus, {RESET_STORE_EVENT} from '@library/core/eventBus';
import {beforeEach, expect, it, vi} from 'vitest';
import {channelMetricsApi, type DeptItem} from '../../api';
import {store} from '../../store';
import {GLOBAL_SEARCH_NAME} from '../../store/globalSearch';
import {
  type DeptPath,
  formatDeptName,
  formatDeptRequestParams,
  getDepartmentName,
  toNode,
} from './departments';
import {chooseDepartment, loadScope} from './scope';

const department = (id: number, level: number): DeptItem => ({
  departmentId: id,
  departmentShowName: `部门${id}`,
  isEmployee: false,
  hasChild: true,
  level,
});
const person: DeptItem = {employeeId: 9, employeeName: '孙悦', isEmployee: true, level: 4};
const pathOf = (...items: readonly DeptItem[]): DeptPath => items.map(toNode);

const state = () => store.getState()[GLOBAL_SEARCH_NAME];
const names = () => state().departmentList.map(({label}) => label);
const remember = (departmentList: readonly object[]) =>
  appStorage.setItem(GLOBAL_SEARCH_NAME, JSON.stringify({departmentList}));

beforeEach(() => {
  appEventBus.emit(RESET_STORE_EVENT);
  vi.spyOn(channelMetricsApi, 'getRootDept').mockResolvedValue([department(1, 1), department(2, 1)]);
  vi.spyOn(channelMetricsApi, 'getCardGroupList').mockResolvedValue([
    {groupName: 'MCN', cardLabels: [{code: 'not_on_the_page'}]},
    {groupName: '服务商', cardLabels: [{code: 'not_on_the_page'}, {code: 'corrib_gmv'}]},
  ]);
  vi.spyOn(fetchCaller, 'get').mockResolvedValue({components: [{code: 'corrib_gmv'}]});
});

it('names a path and asks for the figures of its end', () => {
  const team = pathOf(department(1, 1), department(11, 2), department(111, 3));
  const paths = [[], team.slice(0, 2), team, [...team, toNode(person)]];
  expect(paths.map(path => [getDepartmentName(path), formatDeptRequestParams(path)])).toEqual([
    ['请选择部门', {}],
    ['部门11', {deptId: 11}],
    ['部门111', {deptId: 111}],
    ['部门111-孙悦', {chooseSalesId: 9}],
  ]);
  const ids = [168686, 205091, 205090, 139931, 100007, 104993, 175118, 11];
  const short = pathOf(...ids.map(id => department(id, 2))).map(formatDeptName);
  expect(short.join()).toBe('创意,流量,全域,汽车,广告执行,运营策略,策略支持,部门11');
});

it('begins with the department of the last time, unless that is really gone', async () => {
  const children = vi.spyOn(channelMetricsApi, 'getChildDept').mockResolvedValue([department(11, 2)]);
  await remember(pathOf(department(1, 1), department(11, 2)));
  const {groups} = await loadScope();
  expect(groups.map(({groupName}) => groupName)).toEqual(['服务商']);
  expect([names(), state().validFlag]).toEqual([['部门1', '部门11'], true]);

  appEventBus.emit(RESET_STORE_EVENT);
  children.mockRejectedValue(new Error('offline'));
  await remember(pathOf(department(1, 1), department(12, 2)));
  await loadScope();
  expect(names()).toEqual(['部门1', '部门12']);

  appEventBus.emit(RESET_STORE_EVENT);
  children.mockResolvedValue([department(11, 2)]);
  await remember(pathOf(department(1, 1), department(12, 2)));
  await loadScope();
  expect(names()).toEqual(['部门1']);
});

it("has a group as soon as one of its cards is on the user's home page", async () => {
  await loadScope();
  vi.mocked(fetchCaller.get).mockResolvedValue({components: [{code: 'not_on_the_page'}]});
  const {groups} = await loadScope();
  expect(groups.map(({groupName}) => groupName)).toEqual(['MCN', '服务商']);
  expect(channelMetricsApi.getRootDept).toHaveBeenCalledTimes(1);
});

it('keeps a salesperson for the next run, and reads what earlier versions have kept', async () => {
  vi.spyOn(channelMetricsApi, 'getChildDept').mockResolvedValue([person]);
  const path = pathOf(department(1, 1), person);
  chooseDepartment(path);
  const kept = JSON.parse((await appStorage.getItem(GLOBAL_SEARCH_NAME)) ?? '') as {departmentList: object[]};
  expect(kept.departmentList).toMatchObject([
    {value: 1, label: '部门1', level: 1, isEmployee: false, hasChild: true},
    {value: 9, label: '孙悦', level: 4, isEmployee: true, hasChild: false},
  ]);
  for (const stored of [kept.departmentList, path]) {
    appEventBus.emit(RESET_STORE_EVENT);
    await remember(stored);
    await loadScope();
    expect(state().departmentList).toEqual(path);
  }
});

it('tells the next user nothing when the answer comes after the sign-out', async () => {
  let answer: (items: readonly DeptItem[]) => void = () => {};
  vi.mocked(channelMetricsApi.getRootDept).mockReturnValue(new Promise(give => (answer = give)));
  const loading = loadScope();
  appEventBus.emit(RESET_STORE_EVENT);
  answer([department(1, 1)]);
  await loading;
  expect(state()).toMatchObject({validFlag: false, departmentList: []});
  expect(await appStorage.getItem(GLOBAL_SEARCH_NAME)).toBeNull();
});
