import {changeCount} from '@library/shared/data';

export const {changed: planChanged, useChanges: usePlanChanges} = changeCount();
