import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {toNode} from '../../components/home/departments';

// The page takes what it asks when it is loaded.
const ask = vi.spyOn(channelMetricsApi, 'getSearchDetail');
const {SearchCostDetail} = await import('./SearchCostDetail');

it.each([
  ['部门', 2, undefined],
  ['客户', 3, {advCompanyId: 7, dimension: 6}],
  ['代理', 6, {agentCompanyId: 7, dimension: 3}],
  ['集团', 5, {agentGroupCode: 7, dimension: 6}],
  ['销售', 4, undefined],
])('leads from a row of %s to its other side', async (label, dimension, sent) => {
  ask.mockResolvedValue({
    detailVOList: [{id: 7, name: '启航', performanceCost: 0}],
  });
  const dept = toNode({departmentId: 1, departmentShowName: '渠道一部', level: 2});
  const params = {dept, selfOp: '1', activeTab: 'none'};
  render(
    <InHost params={params}>
      <SearchCostDetail />
    </InHost>,
  );
  fireEvent.click(await screen.findByRole('tab', {name: label}));
  const query = {deptId: 1, dateDimension: 'THIS_MONTH', selfOp: 1, activeTab: 2};
  await vi.waitFor(() =>
    expect(ask).toHaveBeenLastCalledWith({...query, dimension, activeTab: 1}, expect.anything()),
  );
  fireEvent.click(screen.getByText('搜索分析'));
  await vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({...query, dimension}, expect.anything()));
  await screen.findByText('启航');
  const way = screen.queryByRole('button', {name: '启航明细'});
  expect(way !== null).toBe(sent !== undefined);
  if (!way) return;
  fireEvent.click(way);
  await vi.waitFor(() => expect(ask).toHaveBeenLastCalledWith({...query, ...sent}, expect.anything()));
});
