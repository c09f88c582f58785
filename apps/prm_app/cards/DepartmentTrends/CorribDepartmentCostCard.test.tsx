/*
 * Checks through the rendered card that the table is ranked by the chosen kind of amount, and that
 * switching the kind costs no request while a new period does. Spies with fixed answers stand in
 * for both API methods.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {InChartHost} from '../../chartPage/chartPage.sample';
import {channelMetricsApi} from '../../api';
import {toNode} from '../../components/home/departments';
import {CorribDepartmentCostCard} from './CorribDepartmentCostCard';

it('ranks the departments by what is ordered or settled, from one answer, and asks anew for another period', async () => {
  const ask = vi.spyOn(channelMetricsApi, 'getCorribPerformanceDepartment').mockResolvedValue({
    list: [
      {departmentName: '甲部', totalOrderAmount: 120, totalRealAmount: 10},
      {departmentName: '乙部', totalOrderAmount: null, totalRealAmount: 30},
      {departmentName: '丙部', totalOrderAmount: 80, totalRealAmount: null},
      {departmentName: '丁部', totalOrderAmount: 200, totalRealAmount: 20},
    ],
  });
  const askTrend = vi
    .spyOn(channelMetricsApi, 'getCorribPerformanceDepartmentTrend')
    .mockResolvedValue({list: []});
  // Reads the names in the order of the page. The pattern takes two characters ending in 部, so the
  // column title 部门 does not match.
  const names = () => screen.getAllByText(/^.部$/).map(({textContent}) => textContent);
  const seller = toNode({employeeId: 7, employeeName: '孙悦', isEmployee: true, level: 3});
  render(<CorribDepartmentCostCard departmentList={[seller]} />, {wrapper: InChartHost});

  fireEvent.click(await screen.findByLabelText('表格'));
  await screen.findByText('甲部');
  // Ordered amounts run 200, 120, 80 and then null, so a missing amount comes last.
  expect(names()).toEqual(['丁部', '甲部', '丙部', '乙部']);
  fireEvent.click(screen.getByText('结算'));
  await screen.findByText('累计结算金额/环比');
  expect(names()).toEqual(['乙部', '丁部', '甲部', '丙部']);
  // One call each, made by the first load: the switch to 结算 has added none.
  expect([ask.mock.calls.length, askTrend.mock.calls.length]).toEqual([1, 1]);

  fireEvent.click(screen.getByText('近7天'));
  fireEvent.click(await screen.findByText('本季度'));
  fireEvent.click(screen.getByText('确定'));
  // chooseSalesId is the employeeId of the seller given above.
  await vi.waitFor(() =>
    expect(ask).toHaveBeenLastCalledWith(
      {chooseSalesId: 7, dateDimension: 'THIS_QUARTER'},
      expect.anything(),
    ),
  );
});
