import {settings as hostSettings} from '@library/common/config';
import {
  businessBackend,
  type CallOptions,
  callForBody,
  hostTexts,
  type Operation,
  type OperationOptions,
} from '@library/shared/http';
import {settings} from '../settings';
import {type GatewayEnvelope, withData} from './gatewayClient';
import {salesHosts} from './hosts';

const planning = businessBackend({
  title: '大客 规划接口请求',
  ...salesHosts,
  prefix: '/apps/planning/backend',
  lanes: {test: settings.planningTestLane || hostSettings.testLane, preRelease: {'x-use-ppe': 1}},
  textFields: ['msg', 'message'],
  texts: hostTexts,
  query: {lists: 'repeated'},
});

/** A field of a customer system's entity: what can be chosen, and what else is known of each choice. */
export type DictionaryField = {
  readonly fieldName?: string;
  readonly dictItemList?: readonly {readonly name: string; readonly value: string}[];
  readonly fieldMapping?: readonly {readonly dictItemName: string; readonly [more: string]: unknown}[];
};

const get: OperationOptions = {method: 'GET'};
const at = <Fields extends object = Record<string, unknown>, Data = any>(
  path: string,
  how?: OperationOptions,
) => planning.operation<Fields, Data>(path, how);

export const planningAPI = {
  bindMerchant: at('/merchant/bindMerchantProject'),
  searchMerchant: at('/merchant/searchProject'),
  getOpportunityList: at('/opportunity/list'),
  updateOpportunityStage: at('/opportunity/set_stage'),
  getVandryDict: at<{entityName: string; fieldList: readonly string[]}, readonly DictionaryField[]>(
    '/general/vandry/dict',
    get,
  ),
  getOpenId: at<{employeeId: number | string}, string>('/general/getOpenId', get),
  searchEmployee: at('/general/searchEmployee', get),
  getBudgetSplitType: at('/budget/budgetSplitType', get),
} as const;

/** Rejects with the failure, and leaves it to the caller to tell of it. */
export const fetchAPI = async <Fields extends object, Data>(
  endpoint: Operation<Fields, Data>,
  {data, userApiConfig}: {data?: NoInfer<Fields>; userApiConfig?: CallOptions} = {},
): Promise<GatewayEnvelope<Data>> =>
  withData(await callForBody(endpoint as Operation<object, Data>, data, userApiConfig));
