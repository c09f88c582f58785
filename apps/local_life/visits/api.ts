import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import {
  merchantChanged,
  type Salespeople,
  type SaleVisit,
  salesGet,
  salesPost,
} from '@library/shared/localLife';

export type VisitInitialData = {
  readonly opportunity_id: Id;
  readonly opportunity_name?: string;
  readonly visit_address?: string;
  readonly address?: string;
  readonly visits?: number;
} & Salespeople;

/** The unfinished plan because of which a new one is refused. The merchant's id stands beside the data, or in them. */
export type OpenPlan = {readonly sale_visit_id?: Id; readonly opportunity_id?: Id};

export type PlanFields = {
  opportunity_id: Id;
  visit_time: string;
  end_time: string;
  type?: number;
  contact_id?: Id;
  theme: string;
  dispatch_type?: number;
  customer_type?: number;
  is_follow?: number;
  visit_state?: number;
};

export type NewPlanFields = PlanFields & {visits: number; operator_id: Id};

const detail = salesGet<{id: Id}, SaleVisit>('/sale_visit/detail/');
const initialData = salesGet<{opportunity_id: Id}, VisitInitialData>('/sale_visit/generate/');

export const planApi = {
  detail: (id: Id) => call(detail, {id}),
  initialData: (merchant: Id) => call(initialData, {opportunity_id: merchant}),
  modify: salesPost<PlanFields & {id: Id; content: string}>('/sale_visit/modify/', {
    changes: merchantChanged,
  }),
  create: salesPost<NewPlanFields>('/sale_visit/create/', {
    changes: merchantChanged,
  }),
  complete: salesPost<{id: Id; opportunity_id: Id}>('/sale_visit/complete/', {changes: merchantChanged}),
};
