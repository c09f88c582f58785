import {userInstance} from '@library/common/session';
import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {PerformanceProgressDetail} from './PerformanceProgressDetail';

const open = (params: object) =>
  render(
    <InHost params={params}>
      <PerformanceProgressDetail />
    </InHost>,
  );

it('begins with what its card has shown, and calls the costs of MCN institutions income', async () => {
  const ask = vi
    .spyOn(channelMetricsApi, 'getPerformanceTaskDetail')
    .mockResolvedValue({detailList: [{departmentName: '渠道一部', targetPerformanceCostRate: 1.3}]});
  open({
    dateDimension: 'THIS_QUARTER',
    performanceTaskTab: 'MCN',
    TAB_OPTIONS: [{value: 'CORRIB'}, {value: 'MCN'}],
  });
  await screen.findByText('130.00%');
  const query = {dateDimension: 'THIS_QUARTER'};
  expect(ask.mock.calls.map(([fields]) => fields)).toEqual([{...query, performanceTaskTab: 'MCN'}]);
  expect(screen.queryByText('收入GMV')).not.toBeNull();
  expect(screen.getAllByRole('tab').map(({textContent}) => textContent)).toEqual(['Corrib', 'MCN']);

  fireEvent.click(screen.getByRole('tab', {name: 'Corrib'}));
  await screen.findByText('业绩消耗值');
  await vi.waitFor(() =>
    expect(ask).toHaveBeenLastCalledWith({...query, performanceTaskTab: 'CORRIB'}, expect.anything()),
  );
});

it("shows the tasks of the user's roles to whoever comes by a link, and asks for nothing without them", async () => {
  const ask = vi.spyOn(channelMetricsApi, 'getPerformanceTaskDetail').mockResolvedValue({detailList: null});
  const roles = vi.spyOn(userInstance, 'getAllRoles').mockReturnValue([]);
  const {unmount} = open({dept: '120400', performanceTaskTab: 'MCN'});
  await screen.findByText('暂无数据');
  expect(ask).not.toHaveBeenCalled();
  unmount();

  roles.mockReturnValue([{id: 22355, name: 'Corrib sales'}]);
  open({dept: '120400', dateDimension: 'EVER', performanceTaskTab: 'MCN'});
  await vi.waitFor(() =>
    expect(ask).toHaveBeenCalledWith(
      {dateDimension: 'THIS_MONTH', performanceTaskTab: 'CORRIB'},
      expect.anything(),
    ),
  );
  expect(screen.queryByRole('tab')).toBeNull();
});
