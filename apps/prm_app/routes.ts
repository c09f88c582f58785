import {lazyPage, type RouteTable} from '@library/core/navigation';
import type {ChannelDeptNode} from './components/home/departments';

declare global {
  interface PrmRoutes {
    /** Begins with the department or salesperson of the card that opens it. */
    CorribGmvDetail: {dept?: ChannelDeptNode | undefined};
  }
}

export const routes: RouteTable<'prm_app'> = {
  CorribGmvDetail: lazyPage(
    async () => (await import('./pages/CorribGmvDetail/CorribGmvDetail')).CorribGmvDetail,
  ),
};
