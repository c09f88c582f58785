/*
 * Maps the codes of cards to components that load on demand, so that a home page can show this
 * app's cards without loading them all up front. Each entry wraps a function with a dynamic
 * import: the card's module is fetched when that function is called, not when this map is built.
 * The modules export their cards by name, so each function picks out the one component that its
 * entry needs. The filter bar goes through `lazyPage`, the cards through `lazyCard`. A static
 * import of a card here would pull its code into the bundle that holds the map.
 */
import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';
import {lazyCard} from './components/home/LazyCardLoader';
import {settings} from './settings';

/**
 * The codes serve as computed keys next to keys written out below, and all of them are fixed once,
 * when the module loads. If a code from the settings equalled another key, the later entry would
 * silently replace the earlier one, so a new code has to differ from both kinds. A key needn't
 * resemble its component: `car_advertising_cost` loads `NativeAdBoardCard`, while
 * `codes.nativeAdCost` loads `NativeAdCostCard`. Look a card up by its key, not by its name. The
 * import paths are plain string literals, which lets a bundler find each card and split it off.
 */
const {channelCards: codes} = settings;

/** The components for the home page, by the codes of their cards. */
export const lent: LentComponents = {
  homepage: {
    [codes.filterBar]: lazyPage(async () => (await import('./components/home/FilterBar')).ChannelFilterBar),
    product_cost: lazyCard(async () => (await import('./cards/ProductCost/ProductCostCard')).ProductCostCard),
    department_cost: lazyCard(
      async () => (await import('./cards/DepartmentCost/DepartmentCostCard')).DepartmentCostCard,
    ),
    agent_cost: lazyCard(async () => (await import('./cards/AgentCost/AgentCostCard')).AgentCostCard),
    risk_control_violation: lazyCard(
      async () => (await import('./cards/RiskControl/RiskControlViolationCard')).RiskControlViolationCard,
    ),
    industry_cost: lazyCard(
      async () => (await import('./cards/IndustryCost/IndustryCostCard')).IndustryCostCard,
    ),
    direct_customer_cost: lazyCard(
      async () => (await import('./cards/DirectCustomerCost/DirectCustomerCostCard')).DirectCustomerCostCard,
    ),
    today_performance: lazyCard(
      async () => (await import('./cards/TodayPerformance/TodayPerformanceCard')).TodayPerformanceCard,
    ),
    [codes.selfOperationCost]: lazyCard(
      async () => (await import('./cards/SelfOperation/SelfOperationCostCard')).SelfOperationCostCard,
    ),
    car_advertising_cost: lazyCard(
      async () => (await import('./cards/NativeAdBoard/NativeAdBoardCard')).NativeAdBoardCard,
    ),
    smb_communication: lazyCard(
      async () => (await import('./cards/SmallBusiness/SmbCommunicationCard')).SmbCommunicationCard,
    ),
    [codes.smbTrend]: lazyCard(async () => (await import('./cards/SmallBusiness/SmbTrendCard')).SmbTrendCard),
    [codes.complaintTicket]: lazyCard(
      async () => (await import('./cards/ComplaintTicket/ComplaintTicketCard')).ComplaintTicketCard,
    ),
    team_score: lazyCard(async () => (await import('./cards/Scores/TeamScoreCard')).TeamScoreCard),
    [codes.studyScore]: lazyCard(async () => (await import('./cards/Scores/StudyScoreCard')).StudyScoreCard),
    [codes.nativeAdCost]: lazyCard(
      async () => (await import('./cards/NativeAdCost/NativeAdCostCard')).NativeAdCostCard,
    ),
    ad_cost: lazyCard(async () => (await import('./cards/AdCost/AdCostCard')).AdCostCard),
    performance_single: lazyCard(
      async () => (await import('./cards/PerformanceSingle/PerformanceSingleCard')).PerformanceSingleCard,
    ),
    [codes.performanceTask]: lazyCard(
      async () => (await import('./cards/PerformanceTask/PerformanceTaskCard')).PerformanceTaskCard,
    ),
    tavrin_progress: lazyCard(
      async () => (await import('./cards/TavrinProgress/TavrinProgressCard')).TavrinProgressCard,
    ),
    search_cost: lazyCard(async () => (await import('./cards/SearchCost/SearchCostCard')).SearchCostCard),
    corrib_gmv: lazyCard(async () => (await import('./cards/CorribGmv/CorribGmvCard')).CorribGmvCard),
    [codes.goodsCost]: lazyCard(async () => (await import('./cards/GoodsCost/GoodsCostCard')).GoodsCostCard),
    brand_product_cost: lazyCard(
      async () => (await import('./cards/BrandProductCost/BrandProductCostCard')).BrandProductCostCard,
    ),
    [codes.brandPerformance]: lazyCard(
      async () => (await import('./cards/BrandPerformance/BrandPerformanceCard')).BrandPerformanceCard,
    ),
    [codes.frameAmount]: lazyCard(
      async () => (await import('./cards/FrameAmount/FrameAmountCard')).FrameAmountCard,
    ),
    e_commerce_cost: lazyCard(
      async () => (await import('./cards/ECommerceCost/ECommerceCostCard')).ECommerceCostCard,
    ),
    eshop: lazyCard(async () => (await import('./cards/EShop/EShopCard')).EShopCard),
    corrib_performance: lazyCard(
      async () => (await import('./cards/CorribPerformance/CorribPerformanceCard')).CorribPerformanceCard,
    ),
    corrib_department_cost: lazyCard(
      async () =>
        (await import('./cards/DepartmentTrends/CorribDepartmentCostCard')).CorribDepartmentCostCard,
    ),
    mcn_manage: lazyCard(async () => (await import('./cards/McnManage/McnManageCard')).McnManageCard),
    mcn_order_cost: lazyCard(
      async () => (await import('./cards/McnOrderCost/McnOrderCostCard')).McnOrderCostCard,
    ),
    mcn_receive_order_cost: lazyCard(
      async () =>
        (await import('./cards/McnReceiveOrderCost/McnReceiveOrderCostCard')).McnReceiveOrderCostCard,
    ),
    [codes.mcnPerformance]: lazyCard(
      async () => (await import('./cards/McnPerformance/McnPerformanceCard')).McnPerformanceCard,
    ),
    mcn_department_cost: lazyCard(
      async () => (await import('./cards/DepartmentTrends/McnDepartmentCostCard')).McnDepartmentCostCard,
    ),
  },
};
