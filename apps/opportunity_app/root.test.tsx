import appEventBus, {RESET_STORE_EVENT} from '@library/core/eventBus';
import {userInstance} from '@library/common/session';
import {BackendFailure} from '@library/shared/http';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Text} from 'react-native';
import {beforeEach, expect, it, vi} from 'vitest';
import {commonApis} from './api';
import {planning} from './api/backends';
import {PageLayout} from './components';
import {useCommonContext} from './context';
import {getEnumLabel} from './enums';
import {OpportunityApp} from './root';

function Page() {
  const {enumMap, recordTypes} = useCommonContext();
  const stage = getEnumLabel(enumMap.stage, '1616139372782') || '没有阶段';
  return (
    <PageLayout useInnerNet={false}>
      <Text>{[stage, ...recordTypes.map(({showName}) => showName)].join('，')}</Text>
    </PageLayout>
  );
}
const open = () =>
  render(
    <OpportunityApp>
      <Page />
    </OpportunityApp>,
  );

const lists = {enum_oppo_stage: [{code: 1616139372782, desc: '60% - 方案评估'}]};
const types = [{name: 'opportunity_default', showName: '通用商机'}];
const signIn = (employeeId: number) => {
  void userInstance.setToken('token');
  userInstance.setInfo({employeeId}, false);
};

beforeEach(() => {
  vi.restoreAllMocks();
  appEventBus.emit(RESET_STORE_EVENT);
  userInstance.resetUser(false);
});

it('waits for the sign-in, offers to try again after a failure, and keeps what it has for the next opening', async () => {
  const getEnums = vi.spyOn(commonApis, 'getEnums').mockResolvedValue(lists);
  const getRecordType = vi
    .spyOn(commonApis, 'getRecordType')
    .mockRejectedValueOnce(new BackendFailure('refused', '服务维护中'))
    .mockResolvedValue(types);
  const {unmount} = open();
  await screen.findByText('没有阶段');
  expect(getEnums).not.toHaveBeenCalled();

  signIn(1000011);
  appEventBus.appLogInEnd();
  fireEvent.click(await screen.findByText('重新加载'));
  await screen.findByText('60% - 方案评估，通用商机');
  expect(screen.queryByText('系统加载失败，请重新尝试')).toBeNull();
  unmount();

  // Without the network, too.
  getRecordType.mockRejectedValue(new BackendFailure('offline', '网络异常'));
  open();
  expect(screen.getByText('60% - 方案评估，通用商机')).toBeDefined();
  await waitFor(() => expect(getRecordType).toHaveBeenCalledTimes(3));
  expect(screen.getByText('60% - 方案评估，通用商机')).toBeDefined();
});

it('offers to try again after an answer without lists', async () => {
  vi.spyOn(planning, 'send').mockResolvedValue({code: 0, data: null});
  signIn(1000011);
  open();
  await screen.findByText('系统加载失败，请重新尝试');
});

it('shows nothing of the former user, not even what comes late', async () => {
  let answer: (recordTypes: typeof types) => void = () => {};
  vi.spyOn(commonApis, 'getEnums').mockResolvedValue(lists);
  vi.spyOn(commonApis, 'getRecordType').mockImplementationOnce(
    () => new Promise(resolve => (answer = resolve)),
  );
  signIn(1000001);
  open();
  appEventBus.emit(RESET_STORE_EVENT);
  answer(types);
  await new Promise(resolve => setTimeout(resolve, 0));
  expect(screen.getByText('没有阶段')).toBeDefined();
});

it('opens no form before there is something to choose from', async () => {
  let answer: (recordTypes: typeof types) => void = () => {};
  vi.spyOn(commonApis, 'getEnums').mockResolvedValue(lists);
  vi.spyOn(commonApis, 'getRecordType').mockReturnValue(new Promise(resolve => (answer = resolve)));
  signIn(1000011);
  render(
    <OpportunityApp>
      <PageLayout hasChoices useInnerNet={false}>
        <Text>商机模式</Text>
      </PageLayout>
    </OpportunityApp>,
  );
  expect(screen.queryByText('商机模式')).toBeNull();
  answer(types);
  await screen.findByText('商机模式');
});
