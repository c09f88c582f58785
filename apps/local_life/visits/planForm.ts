import type {Id} from '@library/core/id';
import {withoutAbsent} from '@library/shared/http';
import type {PlanFields} from './api';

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

/** The message for the first missing field. */
export function firstMissing({customer_type, visit_state}: PlanForm): string | undefined {
  // The back end writes 0 if nothing was chosen.
  if (!customer_type) return '请选择客户身份';
  return visit_state ? undefined : '请选择合作情况';
}

export const planFields = (
  merchant: Id,
  {start, end, follow_type, theme, ...form}: PlanForm,
): PlanFields => ({
  // The back end writes null if nothing was ever chosen, and the form would send that as the text "null".
  ...withoutAbsent({...form, type: follow_type}),
  opportunity_id: merchant,
  visit_time: start,
  end_time: end,
  theme: theme.trim(),
});
