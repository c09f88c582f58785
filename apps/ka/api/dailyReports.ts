import {planningGet, planningPost, tamskPost} from './endpoint';

/** Operations without types get them from the first who calls them. */
export const dailyReportApi = {
  getProjectCardList: tamskPost('/daily_report/v2/card/list/'),
  getTemplate: tamskPost('/daily_report/v2/match_template/'),
  getDailyReportList: planningPost('/daily_report/list'),
  getDailyReportDetail: planningPost('/daily_report/detail'),
  saveDailyReport: planningPost('/daily_report/save'),
  getLevelDepartmentLeader: planningGet('/daily_report/same_level_leader'),
  getTeamEmployeeList: planningGet('/daily_report/same_dept_employee'),
  getCooperateTeamEmployeeList: planningGet('/daily_report/collaborative_team'),
  getDefaultReceiverConfig: planningGet('/daily_report/default_receiver'),
  getSwitchReport: planningPost('/daily_report/prev_and_next'),
  getCostCardData: tamskPost('/daily_report/card/relate/cost/'),
  getPerformanceCardData: tamskPost('/daily_report/card/relate/cost_progress/'),
  getAutoAddCustomer: tamskPost('/daily_report/card/auto/relate/customer/'),
  getCostByCompanyId: tamskPost('/daily_report/card/get_company_cost_by_id/'),
  getCostByCustomerId: tamskPost('/daily_report/card/get_customer_cost_by_id/'),
  getWarnIndexList: planningPost('/daily_report/warn_index'),
} as const;
