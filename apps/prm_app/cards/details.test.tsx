import appEventBus from '@library/core/eventBus';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {InChartHost} from '../chartPage/chartPage.sample';
import {toNode} from '../components/home/departments';
import {CorribGmvCard} from './CorribGmv/CorribGmvCard';
import {McnOrderCostCard} from './McnOrderCost/McnOrderCostCard';
import {McnReceiveOrderCostCard} from './McnReceiveOrderCost/McnReceiveOrderCostCard';
import {SearchCostCard} from './SearchCost/SearchCostCard';
import {SmbCommunicationCard} from './SmallBusiness/SmbCommunicationCard';
import {TodayPerformanceCard} from './TodayPerformance/TodayPerformanceCard';

const [division, team] = [1, 2].map(level =>
  toNode({departmentId: level, departmentShowName: `部门${level}`, level}),
) as [ReturnType<typeof toNode>, ReturnType<typeof toNode>];

it.each([
  ['CorribGmvDetail', CorribGmvCard],
  ['MCNOrderCostDetail', McnOrderCostCard],
  ['MCNRealtimeIncomeDetail', McnReceiveOrderCostCard],
  ['SearchCostDetail', SearchCostCard],
  ['SmbCommunicationDetail', SmbCommunicationCard],
  ['TodayPerformanceDetail', TodayPerformanceCard],
])('opens %s for the team that its card shows', async (routeName, Card) => {
  const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  render(<Card departmentList={[division, team]} />, {wrapper: InChartHost});
  fireEvent.click(await screen.findByText('详情'));
  expect(open.mock.lastCall?.[0]).toMatchObject({routeName, params: {dept: team}});
});
