import type {EnumLists} from '@library/shared/enums';
import {planningGet, planningPost, tamskPost} from './endpoint';

type Id = number | string;

export type SpecialDepartment = {
  readonly departmentId: number;
  readonly departmentName: string;
  readonly childDepartments?: readonly SpecialDepartment[] | null;
};

/** Industries have two levels. */
export type IndustryNode = {
  readonly industryCode: Id;
  readonly industryName: string;
  readonly children?: readonly IndustryNode[] | null;
};

/** A part of a figure: this period, compared with the last one … */
export type IndexSubConfig = {
  readonly subIndexType: number;
  readonly subIndexName: string;
  /** An `INDEX_FORMAT_TYPE`. */
  readonly formatType?: number;
  readonly listSupportSort?: boolean;
};

/** A figure that projects and cards can show. Empty lists restrict nothing. */
export type IndexConfigItem = {
  readonly indexKey: string;
  readonly name?: string;
  readonly formatType?: number;
  readonly showCard?: boolean;
  readonly displayCustomerType?: readonly number[] | null;
  /** By what the project itself counts its customers, and by what the user looks at them. */
  readonly baseCustomerItemType?: readonly number[] | null;
  readonly customerItemType?: readonly number[] | null;
  readonly singleSubIndexConfig?: readonly IndexSubConfig[] | null;
  readonly cardSubIndexConfig?: readonly IndexSubConfig[] | null;
};

/** A product's figures as texts; "0" for what nobody has filled in. */
export type RoiRequest = {
  product_avg_price_per_customer: string;
  product_avg_cost: string;
  platform_commission_percentage: string;
  corrib_commission_percentage: string;
  return_rate_pre_sale: string;
  return_rate_post_sale: string;
  deliver_express_fee: string;
  return_express_fee: string;
  expect_total_profit_rate: string;
  product_profit_rate: string;
};
export type RoiResult = {
  readonly roi?: number | string;
  readonly take_rate?: number | string;
  readonly product_profit_rate?: number | string;
};

export const generalApi = {
  getSpecialDeptTree: planningPost<object, readonly SpecialDepartment[]>('/general/special/departmentTree'),
  getSysEnums: planningPost<{enumType: readonly string[]}, {enumMap?: EnumLists}>('/general/enums/v2'),
  getIsFrontLineSale: planningGet<object, boolean>('/general/special/is_sale'),
  getROICalculation: tamskPost<RoiRequest, RoiResult>('/analysis/common/roi_calculation/'),
  industryTree: planningGet<{version: number}, readonly IndustryNode[]>('/general/industryTree'),
  /** Which departments work with projects. */
  getBusinessLine: planningGet<object, Readonly<Record<string, boolean>>>('/general/businessLine'),
} as const;

export const indexApi = {
  getDataIndexConfig: planningGet<object, readonly IndexConfigItem[]>('/index/config/v2'),
  getSingleIndexData: planningPost('/index/data/v2'),
  getIndexBaseProject: planningGet<{projectId: Id}>('/index/list/v2'),
  getIndexTargetOverview: planningPost('/index/target/overview'),
  getProjectIndexTarget: planningGet<{projectId: Id}>('/index/target/list'),
} as const;
