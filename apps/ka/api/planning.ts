import {
  type CallOptions,
  callForBody,
  hostTexts,
  type Operation,
  type OperationOptions,
} from '@library/shared/http';
import {planningBackend, planningOperations} from '@library/shared/services/planning';
import {type GatewayEnvelope, withData} from './gatewayClient';

const planning = planningBackend({
  title: '大客 规划接口请求',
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
  getOpenId: planningOperations(planning).openId,
  searchEmployee: at('/general/searchEmployee', get),
  getBudgetSplitType: at('/budget/budgetSplitType', get),
} as const;

/** Rejects with the failure, and leaves it to the caller to tell of it. */
export const fetchAPI = async <Fields extends object, Data>(
  endpoint: Operation<Fields, Data>,
  {data, userApiConfig}: {data?: NoInfer<Fields>; userApiConfig?: CallOptions} = {},
): Promise<GatewayEnvelope<Data>> =>
  withData(await callForBody(endpoint as Operation<object, Data>, data, userApiConfig));
