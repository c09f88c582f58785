import {changeCount} from '@library/shared/data';

/** Reports that the user has changed: the list of his own shows what they say. */
export const {changed: reportChanged, useChanges: useReportChanges} = changeCount();
