import {changeCount} from '@library/shared/data';

/** Merchants, and the visits to them. */
export const {changed: merchantChanged, useChanges: useMerchantChanges} = changeCount();
