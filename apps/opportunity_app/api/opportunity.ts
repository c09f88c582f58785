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

/** All times in milliseconds. */
export type OpportunityFilter = {
  sourceList?: readonly string[];
  opportunityTypeList?: readonly string[];
  stageTypeList?: readonly string[];
  stageList?: readonly string[];
  ownerDeptId?: Id;
  createTimeGte?: number;
  createTimeLte?: number;
  /** Budgets that lie between the two. */
  budgetStartTime?: number;
  budgetEndTime?: number;
  nameLike?: string;
};

/** "oppInner": those that are linked to the opportunity. "bind": those that can be. */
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
  async (fields: Fields, options?: CallOptions): Promise<void> => {
    await call(operation as Operation<object, unknown>, fields, options);
  };

/** Something that the lists and the opportunity's own page show. */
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
  /** Gives the new opportunity's id. */
  opportunityCreate: async (fields: OpportunitySaveRequest, options?: CallOptions) =>
    call(create, fields, options),
  opportunityUpdate: changing<OpportunitySaveRequest>('/opportunity/update'),
  getOpportunityDetail: async (fields: One, options?: CallOptions) => call(detail, fields, options),
  getMerchantList: pageCall<{filter: MerchantFilter} & PageFields, MerchantProject>(
    planning.operation('/merchant/searchProject'),
  ),
  getTaskListByOpportunityId: listCall<One, FollowUpTask>(
    planning.operation('/oppoTask/related_oppo/list', get),
  ),
  getScheduleListByOpportunityId: listCall<One, ScheduleRow>(planning.operation('/cart/list', get)),
  /** The customer's schedules, which can be linked to his opportunities. */
  suggestCartList: listCall<{customerId: Id; keyword?: string}, ScheduleRow>(
    planning.operation('/cart/query_cart', get),
  ),
  /** Adds to those that are linked already. */
  opportunityRelateScheduleList: changing<One & {cartIds: readonly Id[]}>('/cart/opportunity/relate/v2'),
  /** Nothing for an opportunity that has no such record. */
  getMarketByOpportunityId: async (fields: {zorncrmOpportunityPk: Id}, options?: CallOptions) =>
    (await call(marketing, fields, options)) ?? {},
  /** Without a group's id a new group is made. The mini-program has a login code to send. */
  updateTirrelGroup: done<One & {name?: string; tirrelGroupId?: Id; code?: string}>(
    planning.operation('/general/update/tirrelGroup'),
  ),
  finishOpportunity: changing<One>('/opportunity/finish'),
  abandonOpportunity: changing<One & {lostReason: string}>('/opportunity/abandon'),
  deleteOpportunity: changing<One>('/opportunity/delete'),
  /** With `fullUpdate` the opportunity's links become these. */
  opportunityBindMerchantList: changing<{
    oppId: Id;
    fullUpdate: boolean;
    merchantProjectNums: readonly string[];
  }>('/merchant/bindMerchantProject'),
};
