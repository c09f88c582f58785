import type {Id} from '@library/core/id';
import type {PageAnswer} from '@library/shared/data';
import type {OpportunityRow} from '@library/shared/opportunities';
import {planningOperations} from '@library/shared/services/planning';
import {saleInfo} from '@library/shared/services/sales';
import {gateway, type ItemList} from '../api/gateway';
import {GET, planning, sales} from '../api/systems';
import type {AuthCodeItem} from './user';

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

/** A product's figures as texts; "0" stands for an empty field. */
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

export type DepartmentItem = {
  readonly department_id: number;
  readonly department_name: string;
  readonly is_visible?: boolean;
  readonly child_departments?: readonly DepartmentItem[];
};
export type ReminderSetting = {readonly setting_type: number; readonly setting_value: number};
export type ExportTypeItem = {readonly key: number; readonly value: string};
export type ReportExportRequest = {
  export_type: number;
  employee_ids: readonly Id[];
  /** "2024-05-01" */
  start_date: string;
  end_date: string;
};
export type FoundEmployee = {
  readonly employee_id: Id;
  readonly employee_name: string;
  readonly department_name?: string;
};

/** A field of a customer system's entity: what can be chosen, and what else is known of each choice. */
export type DictionaryField = {
  readonly fieldName?: string;
  readonly dictItemList?: readonly {readonly name: string | number; readonly value: string}[];
  readonly fieldMapping?: readonly ChoiceMapping[];
};
export type ChoiceMapping = {
  readonly dictItemName: string | number;
  readonly stageType?: string | number;
};

/** Operations of the gateway for pages of any subject. */
export const gatewayApi = {
  getUserInfo: saleInfo(gateway),
  getAuthCodes: gateway.operation<
    {auth_type_list: readonly string[]},
    {auth_code_list?: readonly AuthCodeItem[]}
  >('/auth/codes/v2/'),
  getDeptTree: gateway.operation<object, ItemList<DepartmentItem>>('/sale/whole_department_tree_query/'),
  getDefaultDeptId: gateway.operation<object, {dept_id?: number}>('/sale/default_dept/'),
  getPersonFromVorm: gateway.operation<
    {
      key_word: string;
      limit: number;
      auth_required?: boolean;
      active_only?: boolean;
      /** People of the user's own department come first. */
      current_department_priority?: boolean;
    },
    {items?: readonly FoundEmployee[]; count?: number}
  >('/sale/query/'),
  getSettings: gateway.operation<object, ItemList<ReminderSetting>>('/app/setting/notify/query/'),
  updateSettings: gateway.operation<ReminderSetting>('/app/setting/notify/upsert/'),
  reportExport: gateway.operation<ReportExportRequest>('/report/export/'),
  getExportTypes: gateway.operation<object, ItemList<ExportTypeItem>>('/report/export_type/'),

  // These stand ready: no page asks for them yet.
  getDepartment: gateway.operation<object, ItemList<DepartmentItem>>('/sale/department_tree_query/'),
  opportunityMode: gateway.operation('/pipeline/mode/'),
  opportunityDetail: gateway.operation('/pipeline/info/'),
  opportunityContacts: gateway.operation('/pipeline/contacts/'),
  getCustomerList: gateway.operation('/opportunity/list/'),
  createCustomer: gateway.operation('/opportunity/create/'),
  updateOpportunityStage: gateway.operation('/opportunity/set_stage/'),
  createContact: gateway.operation('/opportunity/contact/add/'),
  searchPipeline: gateway.operation('/daily_report/card/relate/pipeline/'),
  getCost: gateway.operation('/daily_report/card/relate/cost/'),
  getFollowLog: gateway.operation('/daily_report/card/query_by_opportunity_id/'),
  getTalvexCompany: gateway.operation('/customer/talvex/search_company/'),
  getOrvaneCompany: gateway.operation('/customer/name/orvane_check/'),
  talvexCheck: gateway.operation('/customer/talvex/check_unique/'),
  createPotentialCustomer: gateway.operation('/customer/potential_customer/'),
  ROICalculator: gateway.operation('/analysis/common/roi_calculation/'),
} as const;

const {enums, openId} = planningOperations(planning);

/** Nobody waits as long for these as for a project's figures. */
const timeout = 15_000;

/** Operations of the planning system on opportunities. */
export const planningAPI = {
  getOpportunityList: planning.operation<object, PageAnswer<OpportunityRow>>('/opportunity/list', {timeout}),
  getVandryDict: planning.operation<
    {entityName: string; fieldList: readonly string[]},
    readonly DictionaryField[]
  >('/general/vandry/dict', {method: 'GET', timeout}),

  // These stand ready, too.
  bindMerchant: planning.operation('/merchant/bindMerchantProject'),
  searchMerchant: planning.operation('/merchant/searchProject'),
  updateOpportunityStage: planning.operation('/opportunity/set_stage'),
  getOpenId: openId,
  searchEmployee: planning.operation('/general/searchEmployee', GET),
  getBudgetSplitType: planning.operation('/budget/budgetSplitType', GET),
} as const;

export const generalApi = {
  getSpecialDeptTree: planning.operation<object, readonly SpecialDepartment[]>(
    '/general/special/departmentTree',
  ),
  getSysEnums: enums,
  getIsFrontLineSale: planning.operation<object, boolean>('/general/special/is_sale', GET),
  getROICalculation: sales.operation<RoiRequest, RoiResult>('/analysis/common/roi_calculation/'),
  industryTree: planning.operation<{version: number}, readonly IndustryNode[]>('/general/industryTree', GET),
  /** Which departments work with projects. */
  getBusinessLine: planning.operation<object, Readonly<Record<string, boolean>>>(
    '/general/businessLine',
    GET,
  ),
} as const;
