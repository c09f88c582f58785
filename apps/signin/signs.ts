import {changeCount} from '@library/shared/data';

/** Counts the visits that were signed: each of them has moved to another list. */
export const {changed: visitSigned, useChanges: useSigns} = changeCount();
