import {changeCount} from '@library/shared/data';

/** Changes of merchants and of visits to them. */
export const {changed: merchantChanged, useChanges: useMerchantChanges} = changeCount();
