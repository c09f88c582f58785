import {animationDisabledScreen, lazyPage, type RouteTable} from '@library/core/navigation';
import type {AuthApplyResult} from './pages/VormAuthApply/authApi';
import type {SearchCompanyRecord} from './pages/CustomerDetail/companyApi';
import type {DeviceRecord} from './pages/devices/deviceApi';
import type {WorkbenchGroup} from './pages/workbench/workbenchApi';

declare global {
  interface BizRoutes {
    /** `customer`: a company that a search has found. */
    CustomerDetail: {customer: SearchCompanyRecord} | void;
    VormAuthApplyResult: AuthApplyResult;
    DeviceDetail: DeviceRecord;
    DataSearchPage: {customerActiveMode?: string; saleId?: number | string};
    CustomizeColumns: {type?: string; isConsumerGoodsDept?: boolean | string};
    ChannelWorkbenchDetail: {data: WorkbenchGroup};
    /** A data board, or any web page with the parameters of the host's own page. */
    ChannelWebView: {dataBoard?: boolean | string; url?: string};
  }
}

// Each page loads its code when it is opened: the home page runs this bundle for its cards.
export const routes: RouteTable<'ostrel_biz_app'> = {
  OstrelSearch: lazyPage(async () => (await import('./pages/OstrelSearch/OstrelSearch')).OstrelSearch),
  VormAuthApply: lazyPage(async () => (await import('./pages/VormAuthApply/VormAuthApply')).VormAuthApply),
  VormAuthApplyResult: lazyPage(
    async () => (await import('./pages/VormAuthApply/VormAuthApplyResult')).VormAuthApplyResult,
  ),
  CustomComponentPage: lazyPage(
    async () => (await import('./pages/CustomComponentPage/CustomComponentPage')).CustomComponentPage,
  ),
  CustomerDetail: lazyPage(
    async () => (await import('./pages/CustomerDetail/CustomerDetail')).CustomerDetail,
  ),
  MyCustomer: lazyPage(async () => (await import('./pages/MyCustomer/MyCustomer')).MyCustomer),
  DeviceManagement: lazyPage(async () => (await import('./pages/devices/DeviceManagement')).DeviceManagement),
  DeviceDetail: lazyPage(async () => (await import('./pages/devices/DeviceDetail')).DeviceDetail),
  LeaderDataListPage: lazyPage(
    async () => (await import('./pages/LeaderDataListPage/LeaderDataListPage')).LeaderDataListPage,
  ),
  DataSearchPage: lazyPage(
    async () => (await import('./pages/DataSearchPage/DataSearchPage')).DataSearchPage,
  ),
  CustomizeColumns: lazyPage(
    async () => (await import('./pages/CustomizeColumns/CustomizeColumns')).CustomizeColumns,
  ),
  ChannelWorkbench: animationDisabledScreen(
    lazyPage(async () => (await import('./pages/workbench/ChannelWorkbench')).ChannelWorkbench),
  ),
  ChannelWorkbenchDetail: lazyPage(
    async () => (await import('./pages/workbench/ChannelWorkbenchDetail')).ChannelWorkbenchDetail,
  ),
  ChannelWebView: lazyPage(async () => (await import('./pages/workbench/ChannelWebView')).ChannelWebView),
};
