import {changeCount} from '@library/shared/data';

export const {changed: opportunitiesChanged, useChanges: useOpportunityChanges} = changeCount();
export const {changed: customersChanged, useChanges: useCustomerChanges} = changeCount();
