import {endpoint} from './client';
import type {CostFilters} from './options';

type Id = number | string;

/** Whose figures: a department's or a salesperson's; without either those of all that the user may see. */
export type Scope = {deptId?: Id; chooseSalesId?: Id};

export type DeptItem = {
  departmentId?: Id | null;
  departmentShowName?: string | null;
  employeeId?: Id | null;
  employeeName?: string | null;
  isEmployee?: boolean;
  hasChild?: boolean;
  level?: number;
};

export type CardGroup = {groupName: string; cardLabels: readonly {code: string}[]};

export type CorribGmv = {
  realtimeGmvCost?: number | null;
  /** Against yesterday up to this time: 0.1 is 10%. */
  realtimeGmvQoq?: number | null;
  performanceList?: readonly {hour: string; performanceCost: number}[] | null;
};

/** By what the real-time GMV is broken down. */
export const CorribGmvDetailDimension = {department: 2, sales: 4, group: 5, agent: 6, customer: 3} as const;
export type CorribGmvRow = {
  id: Id;
  name: string;
  realtimeGmvCost?: number | null;
  realtimeGmvQoq?: number | null;
};

export type EShopPerformance = {
  list?:
    | readonly {
        name?: string | null;
        performanceList?: readonly {date: string; performanceCost?: number | null}[] | null;
      }[]
    | null;
};
export type EShopRow = {
  dimensionName?: string | null;
  liveDirectPushCost?: number | null;
  liveDrainageCost?: number | null;
  shortViewCost?: number | null;
  productCardCost?: number | null;
};

type DayCosts = readonly {date: string; cost?: number | null}[] | null;
export type DrainageIndustries = {
  totalVO?: {totalCost?: number | null; dateVOList?: DayCosts} | null;
  industryVOList?:
    | readonly {firstIndustryId: Id; firstIndustryName?: string | null; dateVOList?: DayCosts}[]
    | null;
};
export type DrainagePlatforms = {
  totalPerformance?: number | null;
  platformVOList?:
    | readonly {platformName: string; platformCost?: number | null; costRate?: number | null}[]
    | null;
};

export const channelApi = {
  getRootDept: endpoint<object, readonly DeptItem[]>('/appDept/root/deptNode'),
  getChildDept: endpoint<{deptId: Id}, readonly DeptItem[]>('/appDept/child/deptNode'),
  getCardGroupList: endpoint<object, readonly CardGroup[]>('/appMetrics/card-group'),

  getCorribGmv: endpoint<Scope, CorribGmv>('/appMetrics/corrib/gmv', 'CORRIB_GMV_PERFORMANCE'),
  getCorribGmvDetail: endpoint<Scope & {dimension: number}, {detailVOList?: readonly CorribGmvRow[] | null}>(
    '/appMetrics/corrib/gmv/detail',
    'CORRIB_GMV_PERFORMANCE_DETAIL',
  ),

  getEShopPerformance: endpoint<Scope & CostFilters, EShopPerformance>(
    '/appMetrics/eshop/performance',
    'ESHOP_PERFORMANCE',
  ),
  getEShopPerformanceDetail: endpoint<
    Scope & CostFilters & {dimension: string},
    {list?: readonly EShopRow[] | null}
  >('/appMetrics/eshop/performance/detail', 'ESHOP_PERFORMANCE_DETAIL'),

  getDrainageECommerceIndustry: endpoint<Scope & CostFilters, DrainageIndustries>(
    '/appMetrics/drainage-e-commerce/industry',
    'DRAINAGE_E_COMMERCE_INDUSTRY',
  ),
  getDrainageECommercePlatform: endpoint<Scope & CostFilters, DrainagePlatforms>(
    '/appMetrics/drainage-e-commerce/platform',
    'DRAINAGE_E_COMMERCE_PLATFORM',
  ),
};
