import {changeCount} from '@library/shared/data';

/** A search has done something for a customer: the lists below it are out of date then. */
export const {changed: customerChanged, useChanges: useCustomerChanges} = changeCount();
