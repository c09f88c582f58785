import {lazyPage, type RouteTable} from '@library/core/navigation';
import type {SearchFilters} from './api/search';
import type {CampaignType, DateDimension} from './api/options';
import type {BreakdownParams} from './components/detail/useBreakdown';
import type {ChannelDeptNode} from './components/home/departments';
import type {DateRangeValue} from './components/widgets/dateRange';

declare global {
  interface PrmRoutes {
    /** Begins with the department or salesperson of the card that opens it. */
    CorribGmvDetail: {dept?: ChannelDeptNode | undefined};
    EShopDetail: BreakdownParams;
    /** Begins as its card was left. */
    SearchCostDetail: {dept?: ChannelDeptNode | undefined} & Partial<SearchFilters>;
    GoodsCostDetail: BreakdownParams & {campaignType?: CampaignType};
    MCNRealtimeIncomeDetail: {dept?: ChannelDeptNode | undefined};
    MCNReceiveOrderCostDetail: {dept?: ChannelDeptNode | undefined; dateRangeValue?: DateRangeValue};
    MCNOrderCostDetail: {dept?: ChannelDeptNode | undefined; dateDimension?: DateDimension};
  }
}

export const routes: RouteTable<'prm_app'> = {
  CorribGmvDetail: lazyPage(
    async () => (await import('./pages/CorribGmvDetail/CorribGmvDetail')).CorribGmvDetail,
  ),
  GoodsCostDetail: lazyPage(
    async () => (await import('./pages/GoodsCostDetail/GoodsCostDetail')).GoodsCostDetail,
  ),
  MCNRealtimeIncomeDetail: lazyPage(
    async () => (await import('./pages/McnIncomeDetail/MCNRealtimeIncomeDetail')).MCNRealtimeIncomeDetail,
  ),
  MCNReceiveOrderCostDetail: lazyPage(
    async () => (await import('./pages/McnIncomeDetail/MCNReceiveOrderCostDetail')).MCNReceiveOrderCostDetail,
  ),
  MCNOrderCostDetail: lazyPage(
    async () => (await import('./pages/MCNOrderCostDetail/MCNOrderCostDetail')).MCNOrderCostDetail,
  ),
  EShopDetail: lazyPage(async () => (await import('./pages/EShopDetail/EShopDetail')).EShopDetail),
  SearchCostDetail: lazyPage(
    async () => (await import('./pages/SearchCostDetail/SearchCostDetail')).SearchCostDetail,
  ),
};
