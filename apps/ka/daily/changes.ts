import {StoreEmitter, useEmitterState} from '@library/core/store';
import {changeCount, useOnceInSight} from '@library/shared/data';

/** Tells the list of the user's own reports that one of them has changed. */
export const {changed: reportChanged, useChanges: useReportChanges} = changeCount();

/** How often the user's report of each day has been sent or deleted. */
const days = new StoreEmitter<Readonly<Record<string, number>>>({});

/** Tells pages on which the day's report is written that another page has sent or deleted it. */
export const dayChanged = (reportDate: string) =>
  days.emit({...days.value, [reportDate]: (days.value[reportDate] ?? 0) + 1});

export const useDayChanges = (reportDate: string) => useOnceInSight(useEmitterState(days)[reportDate] ?? 0);
