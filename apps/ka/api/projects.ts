import type {LinkedTask} from '../visits/model';
import {planningGet, planningPost} from './endpoint';

type Id = number | string;

/** Operations without types get them from the first who calls them. */
export const projectApi = {
  getProjectList: planningPost('/project/list'),
  getProjectDetail: planningGet('/project/detail'),
  /** The tasks that a customer's salespeople have been given. */
  searchIssueListBaseCustomerId: planningPost<{customerId: Id}, readonly LinkedTask[]>(
    '/assigned_task/related/list',
  ),
  getCustomerListBaseProject: planningPost('/customer/list/v2'),
  getIncentiveCustomerList: planningPost('/activity/incentive/customer/list/v2'),
  getActivitySprintProcess: planningPost('/activity/incentive/sprint_process'),
  getIncentiveShareToken: planningPost('/activity/incentive/share'),
  likeProject: planningPost('/project/mark'),
  getDoingTask: planningPost('/assigned_task/query/ongoingTask'),
  getAllAccountId: planningPost('/customer/all_account_id'),
  getIssueList: planningGet('/assigned_task/list'),
  enroll: planningPost('/assigned_task/enroll'),
  cancelEnroll: planningPost('/assigned_task/cancel_enroll'),
  getIssueListBaseEntity: planningPost('/assigned_task/customer/taskDetail'),
  getRelateIssueList: planningGet('/assigned_task/relate/enroll_task/list'),
  getVenueStageEnums: planningGet('/project/venue/list'),
  suggestCustomerListByName: planningPost('/customer/suggest_name/v2'),
  exportCustomer: planningPost('/customer/export/v2'),
  getProjectListByCompany: planningPost('/project/customer_analyze/list'),
  activityCalculate: planningPost('/project/activity/calculate'),
  sendActivityProgressBoardLink: planningPost('/project/activity/notice'),
} as const;
