import type {Id} from '@library/core/id';
import type {PlanFields} from './api';

/** What the user says of a plan. */
export type PlanForm = {
  start: string;
  end: string;
  follow_type: number | undefined;
  contact_id: Id | undefined;
  theme: string;
  dispatch_type: number | undefined;
  customer_type: number | undefined;
  is_follow: number | undefined;
  visit_state: number | undefined;
};

/** What must be said before a plan is saved. */
export function firstMissing({customer_type, visit_state}: PlanForm): string | undefined {
  // Back ends write 0 where nothing has been chosen.
  if (!customer_type) return '请选择客户身份';
  return visit_state ? undefined : '请选择合作情况';
}

export const planFields = (
  merchant: Id,
  {start, end, follow_type, theme, ...form}: PlanForm,
): PlanFields => ({
  ...form,
  opportunity_id: merchant,
  visit_time: start,
  end_time: end,
  type: follow_type,
  theme: theme.trim(),
});
