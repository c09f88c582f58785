import {changeCount} from '@library/shared/data';

/** Counts changes of customers, after which lists of customers load again. */
export const {changed: customerChanged, useChanges: useCustomerChanges} = changeCount();

/** Counts changes of leads: one was claimed or became a customer. */
export const {changed: leadChanged, useChanges: useLeadChanges, count: leadChanges} = changeCount();
