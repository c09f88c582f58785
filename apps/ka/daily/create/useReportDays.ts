import {toDate, writeDate} from '@library/shared/dates';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {MarkedDates} from '../list/agenda/days';
import {loadWrittenDays} from '../list/agenda/writtenDays';

/** The days on which the user has written a report, by their dates. A month is loaded once one of its days is pressed. */
export function useReportDays(employeeId: number | undefined, shown: Date) {
  const [reportDays, setReportDays] = useState<MarkedDates>({});
  const asked = useRef(new Set<string>());

  const keep = (month: string, days: MarkedDates | undefined) => {
    if (days) setReportDays(known => ({...known, ...days}));
    // The next look at the month asks again.
    else asked.current.delete(month);
  };
  const loadMonth = (day: Date) => {
    const month = writeDate(day, 'YYYY-MM');
    if (!employeeId || asked.current.has(month)) return;
    asked.current.add(month);
    void loadWrittenDays(employeeId, day).then(days => keep(month, days));
  };

  const first = writeDate(shown, 'YYYY-MM-01');
  const load = useEffectEvent((day: string) => loadMonth(toDate(day)));
  useEffect(() => load(first), [first]);
  return {reportDays, loadMonth};
}
