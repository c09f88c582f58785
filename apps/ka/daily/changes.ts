import {changeCount} from '@library/shared/data';

/** Tells the list of the user's own reports that one of them has changed. */
export const {changed: reportChanged, useChanges: useReportChanges} = changeCount();
