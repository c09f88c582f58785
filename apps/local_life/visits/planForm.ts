import type {Id} from '@library/core/id';
import {isAhead, isId, isRecordOf, isText, keptForms} from '@library/shared/forms';
import {withoutAbsent} from '@library/shared/http';
import type {Contact, PlanFields} from './api';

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

const isCode = Number.isInteger;

const fits = {
  start: isAhead,
  end: isText,
  follow_type: isCode,
  contact_id: isId,
  theme: isText,
  dispatch_type: isCode,
  customer_type: isCode,
  is_follow: isCode,
  visit_state: isCode,
};

/** Changes of plans, with the notes about the talk. */
export const keptPlans = keptForms<PlanForm & {content: string}>({
  key: 'LOCAL_LIFE_PLANS',
  fits: {...fits, content: isText},
  isShared: true,
  together: [['start', 'end']],
});

type NewPlan = PlanForm & {
  /** The merchant to be visited. */
  target: Contact | undefined;
  operator_id: Id | undefined;
};

export const keptNewPlans = keptForms<NewPlan>({
  key: 'LOCAL_LIFE_NEW_PLANS',
  fits: {...fits, target: isRecordOf({id: isId, name: isText}), operator_id: isId},
  together: [
    ['start', 'end'],
    ['target', 'contact_id', 'operator_id'],
  ],
});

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
