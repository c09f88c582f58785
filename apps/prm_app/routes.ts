import {lazyPage, type RouteTable} from '@library/core/navigation';
import type {SearchFilters} from './api/search';
import type {CampaignType} from './api/options';
import type {BreakdownParams} from './components/detail/useBreakdown';
import type {ChannelDeptNode} from './components/home/departments';

declare global {
  interface PrmRoutes {
    /** Begins with the department or salesperson of the card that opens it. */
    CorribGmvDetail: {dept?: ChannelDeptNode | undefined};
    EShopDetail: BreakdownParams;
    /** Begins as its card was left. */
    SearchCostDetail: {dept?: ChannelDeptNode | undefined} & Partial<SearchFilters>;
    GoodsCostDetail: BreakdownParams & {campaignType?: CampaignType};
  }
}

export const routes: RouteTable<'prm_app'> = {
  CorribGmvDetail: lazyPage(
    async () => (await import('./pages/CorribGmvDetail/CorribGmvDetail')).CorribGmvDetail,
  ),
  GoodsCostDetail: lazyPage(
    async () => (await import('./pages/GoodsCostDetail/GoodsCostDetail')).GoodsCostDetail,
  ),
  EShopDetail: lazyPage(async () => (await import('./pages/EShopDetail/EShopDetail')).EShopDetail),
  SearchCostDetail: lazyPage(
    async () => (await import('./pages/SearchCostDetail/SearchCostDetail')).SearchCostDetail,
  ),
};
