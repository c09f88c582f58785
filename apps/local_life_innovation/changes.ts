import {changeCount} from '@library/shared/data';

/** A customer was made, changed or led on: lists of customers are out of date then. */
export const {changed: customerChanged, useChanges: useCustomerChanges} = changeCount();

/** A lead was claimed, or became a customer. */
export const {changed: leadChanged, useChanges: useLeadChanges, count: leadChanges} = changeCount();
