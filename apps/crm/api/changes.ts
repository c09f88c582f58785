import {changeCount} from '@library/shared/data';

/** A customer was reported, changed or given up. */
export const {changed: customersChanged, useChanges: useCustomerChanges} = changeCount();
