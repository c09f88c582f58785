import {lazyPage, type RouteTable} from '@library/core/navigation';
import type {BreakdownParams} from './components/detail/useBreakdown';
import type {ChannelDeptNode} from './components/home/departments';

declare global {
  interface PrmRoutes {
    /** Begins with the department or salesperson of the card that opens it. */
    CorribGmvDetail: {dept?: ChannelDeptNode | undefined};
    EShopDetail: BreakdownParams;
  }
}

export const routes: RouteTable<'prm_app'> = {
  CorribGmvDetail: lazyPage(
    async () => (await import('./pages/CorribGmvDetail/CorribGmvDetail')).CorribGmvDetail,
  ),
  EShopDetail: lazyPage(async () => (await import('./pages/EShopDetail/EShopDetail')).EShopDetail),
};
