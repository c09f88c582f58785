import type {EnumLists} from '@library/shared/enums';
import {planningGet, planningPost, tamskPost} from './endpoint';

type Id = number | string;

export type SpecialDepartment = {
  readonly departmentId: number;
  readonly departmentName: string;
  readonly childDepartments?: readonly SpecialDepartment[] | null;
};

/** A figure that projects and cards can show; pages read more of it. */
export type IndexConfigItem = {
  readonly indexKey: string;
  readonly name?: string;
  readonly [more: string]: unknown;
};

export const generalApi = {
  getSpecialDeptTree: planningPost<object, readonly SpecialDepartment[]>('/general/special/departmentTree'),
  getSysEnums: planningPost<{enumType: readonly string[]}, {enumMap?: EnumLists}>('/general/enums/v2'),
  getIsFrontLineSale: planningGet<object, boolean>('/general/special/is_sale'),
  getROICalculation: tamskPost('/analysis/common/roi_calculation/'),
  industryTree: planningGet('/general/industryTree'),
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
