import type {DateRangeValue} from '../components/widgets/dateRange';
import {endpoint} from './client';
import type {Figures} from './consumption';
import type {BelowFields} from '../components/detail/costDimensions';
import type {CostFilters, GoodsFilters} from './options';

type Id = number | string;

/** Whose figures: a department's or a salesperson's; without either those of all that the user may see. */
export type Scope = {deptId?: Id; chooseSalesId?: Id};

export type PeriodScope = Scope & DateRangeValue;

/** A figure beside the one of the period before. */
type Compared<Name extends string> = Name | `${Name}Qoq` | `${Name}Diff`;
type Active = 'ActiveCustomerNum' | 'ActiveAdvCustomerNum';

export type DayAmount = {date: string; amount?: number | null};

/** What is settled ("real") and what is ordered. */
export type CorribPerformance = Figures<
  | Compared<
      | 'totalRealAmount'
      | 'totalOrderAmount'
      | 'yesterdayRealAmount'
      | 'yesterdayOrderAmount'
      | `${'real' | 'order'}${Active}`
    >
  | 'totalRealAmountYoy'
  | 'totalOrderAmountYoy'
  | 'totalRealAmountLastYearDiff'
  | 'orderAmountLastYearDiff'
>;

export type CorribDepartment = {departmentName?: string | null} & Figures<
  | Compared<'totalRealAmount' | 'totalOrderAmount' | `${'real' | 'order'}${Active}`>
  | `total${'Real' | 'Order'}Amount${'Yoy' | 'YearDiff'}`
>;
export type CorribDepartmentTrend = {
  departmentId: Id;
  name?: string | null;
  realIncomeVOList?: readonly DayAmount[] | null;
  orderIncomeVOList?: readonly DayAmount[] | null;
};

export type McnDepartment = {departmentName?: string | null} & Figures<
  'performanceCost' | 'performanceCostQoq' | 'yesPerformanceCost' | 'yesPerformanceCostQoq'
>;
export type McnDepartmentTrend = {
  departmentId: Id;
  name?: string | null;
  datePerformanceVOList?: readonly {date: string; performanceCost?: number | null}[] | null;
};

export type SortedSearch = {sortBy?: string; sortType?: 'ASCEND' | 'DESCEND' | ''; searchName?: string};
export type McnInstitution = {
  mcnName: string;
  corribAuthorCount?: number | null;
  monetizationCorribAuthorCount?: number | null;
  jintraFansCount?: number | null;
};
export type McnCreator = {corribAuthorName: string; jintraFansCount?: number | null};

export type List<Row> = {list?: readonly Row[] | null};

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

export type GoodsPerformance = {
  performanceList?:
    | readonly {
        date: string;
        productCardCost?: number | null;
        productCardCustomerCnt?: number | null;
        /** Of all customers: 0.1 is 10%. */
        productCardCustomerRate?: number | null;
      }[]
    | null;
};
export type GoodsDetailFields = Scope &
  GoodsFilters & {dimension: string; agentCompanyId?: Id; advCompanyId?: Id};
export type GoodsRow = {
  dimensionId: Id;
  dimensionName?: string | null;
  productCardCost?: number | null;
  productCardCustomerCnt?: number | null;
};

export const channelApi = {
  getRootDept: endpoint<object, readonly DeptItem[]>('/appDept/root/deptNode'),
  getChildDept: endpoint<{deptId: Id}, readonly DeptItem[]>('/appDept/child/deptNode'),
  getCardGroupList: endpoint<object, readonly CardGroup[]>('/appMetrics/card-group'),

  getCorribGmv: endpoint<Scope, CorribGmv>('/appMetrics/corrib/gmv', 'CORRIB_GMV_PERFORMANCE'),
  getCorribGmvDetail: endpoint<
    Scope & BelowFields & {dimension: number},
    {detailVOList?: readonly CorribGmvRow[] | null}
  >('/appMetrics/corrib/gmv/detail', 'CORRIB_GMV_PERFORMANCE_DETAIL'),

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
  getCorribPerformance: endpoint<PeriodScope, CorribPerformance>(
    '/appMetrics/corrib/performance',
    'CORRIB_PERFORMANCE',
  ),
  getCorribPerformanceTrend: endpoint<
    PeriodScope,
    {incomeVOList?: readonly {name: string; incomeList?: readonly DayAmount[] | null}[] | null}
  >('/appMetrics/corrib/performance/trend', 'CORRIB_PERFORMANCE_TREND'),
  getCorribPerformanceDepartment: endpoint<PeriodScope, List<CorribDepartment>>(
    '/appMetrics/corrib/performance/department',
    'CORRIB_DEP_PERFORMANCE',
  ),
  getCorribPerformanceDepartmentTrend: endpoint<PeriodScope, List<CorribDepartmentTrend>>(
    '/appMetrics/corrib/performance/department/trend',
    'CORRIB_DEP_PERFORMANCE_TREND',
  ),
  getMcnManage: endpoint<
    PeriodScope & SortedSearch,
    {managePerformanceVOList?: readonly McnInstitution[] | null}
  >('/appMetrics/mcn/manage', 'MCN_MANAGE_METRIC'),
  getMcnManageDetail: endpoint<
    PeriodScope & SortedSearch & {mcnName: string},
    {manageDetailVOList?: readonly McnCreator[] | null}
  >('/appMetrics/mcn/manage/detail', 'MCN_MANAGE_DETAIL_METRIC'),
  getMcnPerformanceDepartment: endpoint<PeriodScope, List<McnDepartment>>(
    '/appMetrics/mcn/performance/department',
    'MCN_DEP_PERFORMANCE',
  ),
  getMcnPerformanceDepartmentTrend: endpoint<PeriodScope, List<McnDepartmentTrend>>(
    '/appMetrics/mcn/performance/department/trend',
    'MCN_DEP_PERFORMANCE_TREND',
  ),

  getGoodsPerformance: endpoint<Scope & GoodsFilters, GoodsPerformance>(
    '/appMetrics/goods/performance-v2',
    'GOODS_PERFORMANCE_METRIC',
  ),
  getGoodsPerformanceDetail: endpoint<GoodsDetailFields, {performanceList?: readonly GoodsRow[] | null}>(
    '/appMetrics/goods/performance/detail',
    'GOODS_PERFORMANCE_DETAIL',
  ),
};
