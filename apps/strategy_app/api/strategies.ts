import type {Id} from '@library/core/id';
import type {SystemEnumItem} from '@library/shared/enums';
import {call, type OperationOptions, usualTexts} from '@library/shared/http';
import {planningBackend, planningOperations} from '@library/shared/services/planning';
import {salesToolsBackend, shareUrl} from '@library/shared/services/salesTools';
import type {OperateAction, StrategyRecord, StrategyTopicRecord} from './records';

type CodeField =
  | 'customerType'
  | 'marketingScenario'
  | 'productType'
  | 'customerLevel'
  | 'merchantType'
  | 'openType'
  | 'firstIndustry'
  | 'secondIndustry'
  | 'categoryList'
  | 'operationTag'
  | 'strategyType';
export type StrategyFilter = {readonly [Field in CodeField]?: readonly Id[]} & {
  readonly topicId?: Id;
  readonly topType?: number;
  readonly strategyId?: Id;
  readonly collectFlag?: boolean;
  readonly keywords?: readonly string[];
};
export type StrategyListQuery = {
  pageNumber: number;
  pageSize: number;
  filter?: StrategyFilter;
  orderBy?: {order: 2; orderByField: string};
};
export type StrategyPage = {total?: number; items?: readonly StrategyRecord[] | null};
export type StrategyDetail = StrategyRecord & {
  readonly docUrl?: string;
  /** 1: readers outside the company may see the strategy, too. */
  readonly outsideVisible?: number;
};
export type StrategyUser = {
  authEmployee?: {employeeId?: Id; name?: string; deptName?: string};
  optEmployee?: {employeeId?: Id};
};
export type AdapterCustomer = {customerId: Id; customerName: string};

const texts = {
  statuses: {...usualTexts.statuses, 406: '参数错误.'},
  refused: '网络异常，请重试',
  withoutCode: '网络异常，请重试',
};

const common = {timeout: 60_000, lastGoodStatus: 299, texts, reports: false};
const planning = planningBackend({...common, title: '策略接口请求'});
const salesTools = salesToolsBackend({
  ...common,
  title: '策略分享接口请求',
  lanes: {},
  textFields: ['msg', 'message'],
});

const GET: OperationOptions = {method: 'GET'};
const at = <Fields extends object = object, Data = unknown>(path: string, how?: OperationOptions) =>
  planning.operation<Fields, Data>(path, how);

export const strategyApi = {
  getStrategyList: at<StrategyListQuery, StrategyPage>('/strategy/list'),
  getStrategyDetail: at<{strategyId: Id}, StrategyDetail>('/strategy/detail', GET),
  getStrategyTopicList: at<{firstIndustry: readonly Id[]}, readonly StrategyTopicRecord[]>(
    '/strategy/topic/list',
  ),
  getStrategyIndustryTree: at<object, readonly SystemEnumItem[]>('/strategy/industry/tree', GET),
  sendMsgStrategyTirrel: at<{strategyId: Id}>('/strategy/sendMsg'),
  recordUserAction: at<{strategyId: Id; actionType: OperateAction}>('/strategy/user_action'),
  getAdapterCustomerList: at<
    {strategyId: Id; customerLevel?: Id; pageNumber: number; pageSize: number},
    {total?: number; items?: readonly AdapterCustomer[] | null}
  >('/strategy/customer/list'),
  getRelatedStrategyList: at<{strategyId: Id; pageNumber: number; pageSize: number}, StrategyPage>(
    '/strategy/related/list',
  ),
  getStrategySearchTop: at<{pageSize: number}, readonly string[]>('/strategy/search_top', GET),
  cancelStrategyCollect: at<{allFlag: boolean; strategyIds: readonly Id[]}>('/strategy/cancel/collect'),
  getWechatShareGid: shareUrl(salesTools),
} as const;

export const strategyGeneralApi = {
  getUserInfo: at<object, StrategyUser>('/general/userInfo', GET),
  getSysEnums: planningOperations(planning).enums,
} as const;

/** A page of strategies in the form that lists take. */
export async function strategyPage(load: Promise<StrategyPage | null | undefined>) {
  const {items, total = 0} = (await load) ?? {};
  const data = items ?? [];
  // An empty page is the last one, whatever the total says.
  return {data, total: data.length > 0 ? total : 0, found: total};
}

export const fetchStrategies = (query: StrategyListQuery) =>
  strategyPage(call(strategyApi.getStrategyList, query));
