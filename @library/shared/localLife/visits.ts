import type {Id} from '@library/core/id';
import {call, callForBody, listOf} from '@library/shared/http';
import {salesGet, salesPost} from './client';
import {merchantChanged} from './merchantChanges';

/** A merchant's two salespeople: the one who phones and the one who visits. */
export type Salespeople = {
  readonly is_sale_id?: Id | null;
  readonly is_sale_name?: string | null;
  readonly os_sale_id?: Id | null;
  readonly os_sale_name?: string | null;
};

/** A planned contact with a merchant, as the back end sends it. */
export type SaleVisit = {
  readonly id: Id;
  readonly opportunity_id: Id;
  readonly opportunity_name?: string;
  readonly visit_time?: string;
  readonly end_time?: string;
  /** A code of `FOLLOW_TYPE`. */
  readonly type?: number;
  readonly type_name?: string;
  /** A code of `TASK_STATUS`. */
  readonly status?: number;
  readonly status_name?: string;
  /** The number of visits to this merchant. */
  readonly visits?: number;
  readonly theme?: string;
  readonly content?: string;
  readonly os_contact_id?: Id;
  readonly dispatch_type?: number;
  readonly customer_type?: number;
  readonly is_follow?: number;
  readonly visit_state?: number;
  readonly visit_address?: string;
  readonly address?: string;
} & Salespeople;

export const TASK_STATUS = {OPEN: 1, FINISHED: 2} as const;

export type VisitCounts = Readonly<
  Record<
    'visit_visited' | 'visit_unvisit' | 'phone_visited' | 'phone_unvisit' | 'other_visited' | 'other_unvisit',
    number
  >
>;

type Day = {visit_date_begin: string; visit_date_end: string};
type ListFields = {page: number; limit: number; opportunity_id?: Id; sort?: readonly string[]} & Partial<Day>;

const list = salesGet<ListFields, readonly SaleVisit[]>('/sale_visit/list/');
const counts = salesGet<Day, VisitCounts>('/sale_visit/list/count/');
const removal = salesPost<{sale_visit_id: Id}>('/sale_visit/delete/', {
  changes: merchantChanged,
});

export const visitApi = {
  list: async (fields: ListFields) => listOf<SaleVisit>(await call(list, fields)),
  count: (day: Day) => call(counts, day),
  /** Gives the back end's message. */
  remove: async (id: Id) => (await callForBody(removal, {sale_visit_id: id})).msg,
};
