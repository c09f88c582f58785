import {changeCount} from '@library/shared/data';

/** Whoever changes a plan says so; the list of plans loads anew. */
export const {changed: planChanged, useChanges: usePlanChanges} = changeCount();
