import type {Id} from '@library/core/id';
import {changeCount} from '@library/shared/data';
import {gateway, type ItemList} from '../api/gateway';
import type {CheckStatus, SignInRequest, SignOutRequest, VisitRecord} from './model';

type Paged = {page: number; page_size: number};
/** `order` 1: the newest first. */
type Order = {key: string; order: number};

/** A member of the team, and the number of his check-ins on that day. */
export type TeamMember = {readonly sales_id: Id; readonly sales_name: string; readonly count?: number};
export type SignInCount = {
  /** All employees whose visits are counted. */
  readonly sales_ids?: readonly Id[];
  readonly sign_in_ids?: readonly Id[];
  readonly sign_in_num?: number;
  readonly total_num?: number;
};

const {changed: visitsChanged, useChanges: useVisitChanges} = changeCount();
export {useVisitChanges};
const changing = {changes: visitsChanged};

export const visitGateway = {
  checkIn: gateway.operation<SignInRequest, {id?: Id}>('/opportunity/visit/sign_in/v2/', changing),
  checkOut: gateway.operation<SignOutRequest, {id?: Id}>('/opportunity/visit/sign_out/', changing),
  updateVisit: gateway.operation<{id: Id; remark: string}>('/opportunity/visit/record/update/'),
  getCheckInInfo: gateway.operation<{id: Id}, VisitRecord>('/opportunity/visit/record/info/'),
  getCheckList: gateway.operation<
    Paged & {status_list: readonly CheckStatus[]; order_by?: readonly Order[]},
    ItemList<VisitRecord>
  >('/opportunity/visit/personal_record/list/'),
  getWaitVisitList: gateway.operation<object, ItemList<VisitRecord>>('/opportunity/visit/to_sign_in/list/'),
  getCheckInRecord: gateway.operation<
    Paged & {date: string; only_not_sign_in?: boolean; sales_ids?: readonly Id[]; dept_id?: Id},
    ItemList<TeamMember>
  >('/opportunity/visit/team_record/query/'),
  getCheckInCount: gateway.operation<{date: string; dept_id?: Id}, SignInCount>(
    '/opportunity/visit/team_record/sign_in_count/',
  ),
  getCheckDayDetail: gateway.operation<{sales_id: Id; date: string}, ItemList<VisitRecord>>(
    '/opportunity/visit/sign_in_detail/query/',
  ),
  /** `month`: "2024-05". Gives its days with visits. */
  getCheckDateDetail: gateway.operation<
    {sales_id: Id; month: string},
    ItemList<{date: string; count: number}>
  >('/opportunity/visit/sign_in_times/'),
} as const;
