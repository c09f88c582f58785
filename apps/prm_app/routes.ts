import {lazyPage, type RouteTable} from '@library/core/navigation';
import type {
  CostFilters,
  DateDimension,
  DateRangeValue,
  GoodsFilters,
  NativeAdFilters,
  SearchFilters,
  TaskTab,
} from './api';
import type {DetailParams} from './components/detail/DetailPage';
import type {Option, OptionValue} from '@library/shared/pickers';
import type {TicketParams} from './pages/WebPages/addresses';

declare global {
  interface PrmRoutes {
    CorribGmvDetail: DetailParams;
    EShopDetail: DetailParams<CostFilters>;
    SearchCostDetail: DetailParams<SearchFilters>;
    GoodsCostDetail: DetailParams<GoodsFilters>;
    BrandProductCostDetail: DetailParams<{dateDimension: DateDimension}>;
    ProductCostDetail: DetailParams<{dateDimension: DateDimension}>;
    TodayPerformanceDetail: DetailParams;
    SmbCommunicationDetail: DetailParams;
    CourseDetail: {courseId: OptionValue};
    TicketList: TicketParams;
    AdCostDetail: DetailParams<{dateDimension: DateDimension}>;
    AdvertisingCostDetail: DetailParams<NativeAdFilters>;
    PerformanceProgressDetail: DetailParams<{
      dateDimension: DateDimension;
      performanceTaskTab: TaskTab;
      TAB_OPTIONS: readonly Option<TaskTab>[];
    }>;
    TavrinProgressDetail: DetailParams<{dateDimension: DateDimension}>;
    MCNRealtimeIncomeDetail: DetailParams;
    MCNReceiveOrderCostDetail: DetailParams<{dateRangeValue: DateRangeValue}>;
    MCNOrderCostDetail: DetailParams<{dateDimension: DateDimension}>;
  }
}

export const routes: RouteTable<'prm_app'> = {
  CorribGmvDetail: lazyPage(
    async () => (await import('./pages/CorribGmvDetail/CorribGmvDetail')).CorribGmvDetail,
  ),
  ProductCostDetail: lazyPage(
    async () => (await import('./pages/ProductCostDetail/ProductCostDetail')).ProductCostDetail,
  ),
  AdCostDetail: lazyPage(async () => (await import('./pages/AdCostDetail/AdCostDetail')).AdCostDetail),
  AdvertisingCostDetail: lazyPage(
    async () => (await import('./pages/AdvertisingCostDetail/AdvertisingCostDetail')).AdvertisingCostDetail,
  ),
  PerformanceProgressDetail: lazyPage(
    async () => (await import('./pages/TaskProgress/PerformanceProgressDetail')).PerformanceProgressDetail,
  ),
  TavrinProgressDetail: lazyPage(
    async () => (await import('./pages/TaskProgress/TavrinProgressDetail')).TavrinProgressDetail,
  ),
  BrandProductCostDetail: lazyPage(
    async () =>
      (await import('./pages/BrandProductCostDetail/BrandProductCostDetail')).BrandProductCostDetail,
  ),
  GoodsCostDetail: lazyPage(
    async () => (await import('./pages/GoodsCostDetail/GoodsCostDetail')).GoodsCostDetail,
  ),
  TodayPerformanceDetail: lazyPage(
    async () =>
      (await import('./pages/TodayPerformanceDetail/TodayPerformanceDetail')).TodayPerformanceDetail,
  ),
  SmbCommunicationDetail: lazyPage(
    async () =>
      (await import('./pages/SmbCommunicationDetail/SmbCommunicationDetail')).SmbCommunicationDetail,
  ),
  CourseDetail: lazyPage(async () => (await import('./pages/WebPages/WebPages')).CourseDetail),
  TicketList: lazyPage(async () => (await import('./pages/WebPages/WebPages')).TicketList),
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
