import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {answersTo} from '../../api/answers.sample';
import {projectApi} from '../../projects/api';
import {
  CUSTOMER_STATISTICS_DIMENSION_VAL,
  DISPLAY_CUSTOMER_TYPE,
  ISSUE_CHANNEL,
  ISSUE_STATUS,
} from '../../projects/constants';
import {BatchEnroll} from './BatchEnroll';

it('enrols the accounts that are ticked, and asks before it takes many back', async () => {
  const own = {
    assignedTaskId: 7003,
    channel: ISSUE_CHANNEL.ENROLL,
    status: ISSUE_STATUS.DOING,
    canCancelEnroll: true,
  };
  const items = [1, 2, 3, 4].map(id => ({accountId: id, accountName: `账户${id}`}));
  answersTo(projectApi.getIssueList).mockResolvedValue([own]);
  answersTo(projectApi.getRelateIssueList).mockResolvedValue([]);
  const list = answersTo(projectApi.getCustomerListBaseProject).mockResolvedValue({items, total: 4});
  const refreshTable = vi.fn();
  answersTo(projectApi.getAllAccountId).mockResolvedValue([1, 2, 3, 4]);
  let arrive: (reply: null) => void = () => {};
  const enroll = answersTo(projectApi.enroll)
    .mockReturnValueOnce(new Promise(resolve => (arrive = resolve)))
    .mockResolvedValue(null);
  const cancel = answersTo(projectApi.cancelEnroll).mockResolvedValue(null);
  const customerItemType = CUSTOMER_STATISTICS_DIMENSION_VAL.ACCOUNT;
  const params = {
    initialFilterVal: {
      projectId: 9003,
      customerItemType,
      deptId: 12,
      displayCustomerType: DISPLAY_CUSTOMER_TYPE.UNENROLL,
    },
    projectDetail: {id: 9003, name: '激励赛', customerItemType},
    selectIndexList: [],
    assignedTaskId: 7003,
    refreshTable,
  };
  render(
    <InHost params={params}>
      <BatchEnroll />
    </InHost>,
  );
  const tick = (at: number) => fireEvent.click(screen.getAllByLabelText('选择')[at] as HTMLElement);
  const sent = (spy: typeof enroll) => spy.mock.calls.map(([request]) => request?.accountIds);
  const ticked = () =>
    screen.getAllByLabelText('选择').map(box => box.getAttribute('aria-checked') === 'true');

  await screen.findByText('账户1');
  tick(0);
  fireEvent.click(screen.getByText('一键报名'));
  await waitFor(() => expect(sent(enroll)).toEqual([[1]]));
  // What is ticked meanwhile stays so.
  tick(1);
  const times = list.mock.calls.length;
  arrive(null);
  await waitFor(() => expect(ticked()).toEqual([false, true, false, false]));
  await waitFor(() => expect(list).toHaveBeenCalledTimes(times + 1));
  expect(refreshTable).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByLabelText('全选'));
  await screen.findByText('已选择所有账户，共4个');
  expect(screen.getByLabelText('全选').getAttribute('aria-checked')).toBe('true');
  fireEvent.click(screen.getByText('一键报名'));
  await waitFor(() => expect(sent(enroll)).toEqual([[1], [1, 2, 3, 4]]));

  const {UNENROLL, ENROLL} = DISPLAY_CUSTOMER_TYPE;
  const asked = () => list.mock.lastCall?.[0]?.filter;
  const filter = {projectId: 9003, customerItemType, departmentId: 12};
  expect(asked()).toEqual({...filter, displayCustomerType: UNENROLL});
  fireEvent.click(screen.getByText('已报名'));
  await waitFor(() => expect(asked()).toEqual({...filter, displayCustomerType: ENROLL}));
  await screen.findByText('账户1');
  tick(0);
  tick(1);
  fireEvent.click(screen.getByText('一键取消报名'));
  await screen.findByText('确认取消2个账户的报名？');
  expect(cancel).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(sent(cancel)).toEqual([[1, 2]]));
});
