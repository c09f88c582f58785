import type {Id} from '@library/core/id';
import {call, type CallOptions, type Operation} from '@library/shared/http';
import type {
  FollowUpTask,
  MarketingRecord,
  MerchantProject,
  OpportunityDetailRecord,
  OpportunityRow,
  OpportunitySaveRequest,
  ScheduleRow,
} from '../opportunity/model';
import {listCall, type PageFields, pageCall} from './answers';
import {planning} from './backends';
import {opportunitiesChanged} from './changes';

/** Filters of the list. All times are in milliseconds. */
export type OpportunityFilter = {
  sourceList?: readonly string[];
  opportunityTypeList?: readonly string[];
  stageTypeList?: readonly string[];
  stageList?: readonly string[];
  ownerDeptId?: Id;
  createTimeGte?: number;
  createTimeLte?: number;
  /** The time in which the whole budget must lie. */
  budgetStartTime?: number;
  budgetEndTime?: number;
  nameLike?: string;
};

/** "oppInner": the projects linked to the opportunity. "bind": those that can be linked. */
export type MerchantFilter = {
  searchSource: 'oppInner' | 'bind';
  oppId?: Id;
  fuzzyProjectName?: string;
  merchantProjectStatusCodes?: readonly string[];
};

type One = {opportunityPk: Id};
const get = {method: 'GET'} as const;

const done =
  <Fields extends object>(operation: Operation<Fields, unknown>) =>
  async (fields: Fields): Promise<void> => {
    await call(operation as Operation<object, unknown>, fields);
  };

/** An operation after which the lists and the opportunity's own page load again. */
const changing = <Fields extends object>(path: string) =>
  done<Fields>(planning.operation(path, {changes: opportunitiesChanged}));

const create = planning.operation<OpportunitySaveRequest, Id>('/opportunity/create', {
  changes: opportunitiesChanged,
});
const detail = planning.operation<One, OpportunityDetailRecord>('/opportunity/detail', get);
const marketing = planning.operation<{zorncrmOpportunityPk: Id}, MarketingRecord>(
  '/opportunity/marketing/detail',
  get,
);

export const opportunityApis = {
  getOpportunityList: pageCall<{filter: OpportunityFilter} & PageFields, OpportunityRow>(
    planning.operation('/opportunity/list'),
  ),
  /** Returns the id of the new opportunity. */
  opportunityCreate: async (fields: OpportunitySaveRequest) => call(create, fields),
  opportunityUpdate: changing<OpportunitySaveRequest>('/opportunity/update'),
  getOpportunityDetail: async (fields: One, options?: CallOptions) => call(detail, fields, options),
  getMerchantList: pageCall<{filter: MerchantFilter} & PageFields, MerchantProject>(
    planning.operation('/merchant/searchProject'),
  ),
  getTaskListByOpportunityId: listCall<One, FollowUpTask>(
    planning.operation('/oppoTask/related_oppo/list', get),
  ),
  getScheduleListByOpportunityId: listCall<One, ScheduleRow>(planning.operation('/cart/list', get)),
  /** The customer's schedules, which can be linked to an opportunity. */
  suggestCartList: listCall<{customerId: Id; keyword?: string}, ScheduleRow>(
    planning.operation('/cart/query_cart', get),
  ),
  /** Links further schedules. Those already linked stay. */
  opportunityRelateScheduleList: done<One & {cartIds: readonly Id[]}>(
    planning.operation('/cart/opportunity/relate/v2'),
  ),
  /** Empty if the opportunity has no such record. */
  getMarketByOpportunityId: async (fields: {zorncrmOpportunityPk: Id}, options?: CallOptions) =>
    (await call(marketing, fields, options)) ?? {},
  /** Binds a messenger group; without a group's id a new one is made. `code` is the login code of the mini-program. */
  updateTirrelGroup: done<One & {name?: string; tirrelGroupId?: Id; code?: string}>(
    planning.operation('/general/update/tirrelGroup'),
  ),
  finishOpportunity: changing<One>('/opportunity/finish'),
  abandonOpportunity: changing<One & {lostReason: string}>('/opportunity/abandon'),
  deleteOpportunity: changing<One>('/opportunity/delete'),
  /** With `fullUpdate` these projects replace all that were linked. */
  opportunityBindMerchantList: done<{
    oppId: Id;
    fullUpdate: boolean;
    merchantProjectNums: readonly string[];
  }>(planning.operation('/merchant/bindMerchantProject')),
};
