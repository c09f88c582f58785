import {appStorage} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {fireEvent, render, screen} from '@testing-library/react';
import type {ComponentType} from 'react';
import {expect, it, vi} from 'vitest';
import {InChartHost} from '../chartPage/chartPage.sample';
import {toNode} from '../components/home/departments';
import type {ChannelCardProps} from '../components/home/LazyCardLoader';
import {CorribGmvCard} from './CorribGmv/CorribGmvCard';
import {McnOrderCostCard} from './McnOrderCost/McnOrderCostCard';
import {McnReceiveOrderCostCard} from './McnReceiveOrderCost/McnReceiveOrderCostCard';
import {ProductCostCard} from './ProductCost/ProductCostCard';
import {SearchCostCard} from './SearchCost/SearchCostCard';
import {SmbCommunicationCard} from './SmallBusiness/SmbCommunicationCard';
import {TodayPerformanceCard} from './TodayPerformance/TodayPerformanceCard';

const [division, team] = [1, 2].map(level =>
  toNode({departmentId: level, departmentShowName: `部门${level}`, level}),
) as [ReturnType<typeof toNode>, ReturnType<typeof toNode>];

const month = {dateDimension: 'LAST_30_DAYS'};

it.each<[string, ComponentType<ChannelCardProps>, string?, object?, object?]>([
  ['CorribGmvDetail', CorribGmvCard],
  ['MCNOrderCostDetail', McnOrderCostCard],
  ['MCNRealtimeIncomeDetail', McnReceiveOrderCostCard],
  [
    'MCNReceiveOrderCostDetail',
    McnReceiveOrderCostCard,
    'prm_app_MCN_RECEIVE_ORDER_COST',
    {dateRangeValue: month},
    {activeTabKey: 'actualIncome'},
  ],
  ['ProductCostDetail', ProductCostCard, 'prm_app_PRODUCT_COST', month],
  ['SearchCostDetail', SearchCostCard, 'prm_app_SEARCH_COST', {...month, selfOp: 2, activeTab: 2}],
  ['SmbCommunicationDetail', SmbCommunicationCard],
  ['TodayPerformanceDetail', TodayPerformanceCard],
])(
  'opens %s for the team that its card shows, with the same filters',
  async (routeName, Card, storageKey = '', filters = {}, others = {}) => {
    await appStorage.setItem(storageKey, JSON.stringify({...filters, ...others}));
    const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
    render(<Card departmentList={[division, team]} />, {wrapper: InChartHost});
    fireEvent.click(await screen.findByText('详情'));
    expect(open.mock.lastCall?.[0]).toMatchObject({routeName, params: {dept: team, ...filters}});
  },
);
