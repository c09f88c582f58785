import appEventBus, {RESET_STORE_EVENT} from '@library/core/eventBus';
import {fetchCaller} from '@library/common/http';
import {checkInnerNetState} from '@library/common/innerNet';
import {act, fireEvent, render, renderHook, screen, waitFor} from '@testing-library/react';
import {useState} from 'react';
import {Text, TextInput} from 'react-native';
import {retryFailedLoads, Toast} from 'vantel';
import {beforeEach, expect, it, vi} from 'vitest';
import {answersTo} from '../api/answers.sample';
import {gateway} from '../api/gateway';
import {holdLane, ppeHeader} from '../api/lane';
import {titleOf} from '../routes';
import {settings} from '../settings';
import {store} from '../store';
import {indexApi} from '../projects/api';
import {generalApi, planningAPI} from './api';
import {useCommonContext} from './CommonContext';
import {KaApp} from './KaApp';
import {initEnumStore, PlanningContextWrapper, usePlanningContext} from './PlanningContext';
import {useSearchContext} from './SearchContext';
import {WithUser} from './WithUser';

const wangFang = {auth_employee: {employee_id: 1000011, employee_name: '王芳'}, opt_employee: {}};
const dictionary = [
  {
    fieldName: 'stage',
    dictItemList: [{name: 161, value: '20% - 初步沟通'}],
    fieldMapping: [{dictItemName: '161', stageType: 'processing'}],
  },
  {fieldName: 'source__c', dictItemList: null},
];

/** What the gateway answers to who asks for the user; he may use nothing special. */
let userAnswer: () => Promise<unknown>;
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(Toast, 'error').mockReturnValue(1);
  vi.spyOn(gateway, 'exchange').mockImplementation(async ({path}) => {
    const data = path.includes('info') ? await userAnswer() : {items: []};
    return {status: 200, data: {code: 200, data}} as never;
  });
  vi.spyOn(planningAPI.getVandryDict.backend, 'send').mockResolvedValue({code: 0, data: dictionary});
});

function Remark() {
  const {enumMap, getEnumLabel} = useCommonContext();
  const [remark, setRemark] = useState('');
  const labels = [getEnumLabel('stage', 161), getEnumLabel('stage', 9), getEnumLabel('other', 1)];
  return (
    <WithUser title="签退">
      {({auth_employee}) => (
        <>
          <Text>{`${auth_employee.employee_name} ${labels.map(String).join('/')}`}</Text>
          <Text>{Object.keys(enumMap).join()}</Text>
          <TextInput placeholder="备注" value={remark} onChangeText={setRemark} />
        </>
      )}
    </WithUser>
  );
}
const open = () =>
  render(
    <KaApp>
      <Remark />
    </KaApp>,
  );

it('loads the user again where a page needs him, and keeps what was typed without the network', async () => {
  userAnswer = () => Promise.reject(new Error('offline'));
  open();
  await screen.findByText('获取数据失败');
  userAnswer = async () => wangFang;
  fireEvent.click(screen.getByText('刷新'));
  await screen.findByText('王芳 20% - 初步沟通/undefined/');
  screen.getByText('stage,source');
  expect(store.getState().HomePage.user).toEqual(wangFang);

  fireEvent.change(screen.getByPlaceholderText('备注'), {target: {value: '确认预算'}});
  const asked = vi.mocked(gateway.exchange).mock.calls.length;
  const network = vi.spyOn(fetchCaller, 'get').mockResolvedValue({innerNet: false});
  await act(() => checkInnerNetState(true));
  await screen.findByText('请连接内网');
  network.mockResolvedValue({innerNet: true, node: 'cn'});
  await act(() => checkInnerNetState(true));
  expect(screen.queryByText('请连接内网')).toBeNull();
  screen.getByDisplayValue('确认预算');
  expect(gateway.exchange).toHaveBeenCalledTimes(asked);
});

it.each([
  {failed: 'rights', getUser: async () => wangFang, phase: 'ready'},
  {
    failed: 'rights and the user',
    getUser: () => Promise.reject<object>(new Error('offline')),
    phase: 'failed',
  },
])('asks for the $failed again when the network is back', async ({getUser, phase}) => {
  userAnswer = getUser;
  let rights = () => Promise.reject<object>(new Error('offline'));
  vi.mocked(gateway.exchange).mockImplementation(async ({path}) => {
    const data = path.includes('info') ? await userAnswer() : await rights();
    return {status: 200, data: {code: 200, data}} as never;
  });
  const {result} = renderHook(useCommonContext, {wrapper: KaApp});
  await waitFor(() => expect(result.current.userPhase).toBe(phase));
  expect(result.current.authCodesMap).toEqual({});
  userAnswer = async () => wangFang;
  // This company has one right for both downloads.
  const downloads = ['CAN_DOWNLOAD_BRAND_ANALYSIS_DATA', 'CAN_DOWNLOAD_INDUSTRY_ANALYSIS_DATA'];
  const salesRights = Object.fromEntries(downloads.map(name => [name, 'export']));
  vi.spyOn(settings, 'salesRights', 'get').mockReturnValue(salesRights as typeof settings.salesRights);
  rights = async () => ({auth_code_list: [{code: 'export'}]});
  act(retryFailedLoads);
  await waitFor(() => expect(Object.keys(result.current.authCodesMap)).toEqual(downloads));
  expect(result.current.userPhase).toBe('ready');
});

it('knows nothing of the former user, not even what comes late', async () => {
  userAnswer = async () => wangFang;
  const {unmount} = open();
  await screen.findByText(/王芳/);
  act(() => void appEventBus.emit(RESET_STORE_EVENT));
  expect(screen.queryByText(/王芳/)).toBeNull();
  unmount();

  let answer: (user: unknown) => void = () => {};
  userAnswer = () => new Promise(resolve => (answer = resolve));
  open();
  await waitFor(() => expect(gateway.exchange).toHaveBeenCalled());
  act(() => void appEventBus.emit(RESET_STORE_EVENT));
  await act(async () => answer(wangFang));
  expect(screen.queryByText(/王芳/)).toBeNull();
  expect(store.getState().HomePage.user.auth_employee).toEqual({});
});

it('remembers searches for the run, each once', () => {
  userAnswer = async () => wangFang;
  const openPage = () => renderHook(useSearchContext, {wrapper: KaApp});
  const first = openPage();
  const search = (text: string) =>
    act(() => first.result.current.addSearchHistoryKeys?.('dailyReport', text));
  ['A', ' B ', 'A', '  '].forEach(search);
  act(() => first.result.current.refreshList?.('dailyReport'));
  const known = {searchHistoryKeys: ['A', 'B']};
  expect(first.result.current.searchInfo).toEqual({
    dailyReport: {...known, refreshTimestamp: expect.any(Number)},
  });
  first.unmount();

  const {result} = openPage();
  expect(result.current.searchInfo).toEqual({dailyReport: known});
  act(() => result.current.delSearchHistoryKeys?.('dailyReport', 0));
  expect(result.current.getSearchHistoryKeys?.('dailyReport')).toEqual(['B']);
  for (let at = 0; at < 20; at += 1) search(String(at));
  expect(result.current.getSearchHistoryKeys?.('dailyReport')).toHaveLength(20);
  act(() => void appEventBus.emit(RESET_STORE_EVENT));
  expect(result.current.searchInfo).toEqual({});
});

it('shows choices to the departments they are meant for', () => {
  const item = (code: number, belongDepartmentIds?: number[]) => ({
    code,
    desc: '',
    ...(belongDepartmentIds && {extMap: {belongDepartmentIds}}),
  });
  const enumMap = {PRIORITY: [item(1), item(2, []), item(3, [7, 8]), item(4, [9])]};
  const {PRIORITY = []} = initEnumStore({enumMap}, {8: true, 9: false});
  expect(PRIORITY.map(({code}) => code)).toEqual([1, 3]);
});

it('asks again for what is known of all projects when a page needs it and it had failed', async () => {
  const lines = answersTo(generalApi.getBusinessLine).mockRejectedValue(new Error('offline'));
  answersTo(generalApi.getSysEnums).mockResolvedValue({});
  answersTo(generalApi.getIsFrontLineSale).mockResolvedValue(false);
  answersTo(indexApi.getDataIndexConfig).mockResolvedValue([{indexKey: 'cost'} as never]);
  const Indexes = () => {
    const {indexConfig, indexConfigMap, isFrontLineSale} = usePlanningContext();
    return <Text>{JSON.stringify([indexConfig, indexConfigMap['cost'], isFrontLineSale])}</Text>;
  };
  const Project = () => {
    const [isLoaded, setLoaded] = useState(false);
    return isLoaded ? <Indexes /> : <Text onPress={() => setLoaded(true)}>重试</Text>;
  };
  render(<Project />, {wrapper: PlanningContextWrapper});
  await act(async () => {});
  lines.mockResolvedValue({});
  fireEvent.click(screen.getByText('重试'));
  await screen.findByText('[[{"indexKey":"cost"}],{"indexKey":"cost"},false]');
});

it('follows the lane of the newest opening, and heads each page as itself', () => {
  const usual = ppeHeader['x-qz-env'];
  const [first, second] = [holdLane('a'), holdLane('b')];
  first();
  expect(ppeHeader['x-qz-env']).toBe('b');
  second();
  expect(ppeHeader['x-qz-env']).toBe(usual);
  expect([titleOf('CheckIn'), titleOf('CheckIn', {visitInfo: {}}), titleOf('toString')]).toEqual([
    '新建拜访',
    '签到',
    '',
  ]);
});
