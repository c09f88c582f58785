import {toDate, writeDate} from '@library/shared/dates';
import {listOf} from '@library/shared/http';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {addDays, startOfMonth} from 'vantel/inner';
import {fetch, gatewayApi} from '../api/gateway';

type Id = number | string;
type Days = ReadonlySet<string>;
const noDays: Days = new Set();

async function loadDays(emp_id: Id, month: Date): Promise<readonly string[] | undefined> {
  const data = {
    emp_id,
    report_date_start: writeDate(startOfMonth(month)),
    report_date_end: writeDate(addDays(startOfMonth(month, 1), -1)),
  };
  const answer = await fetch(gatewayApi.checkIsWriteDailyReport, {data});
  return answer && listOf<{report_date: string}>(answer.data.items).map(item => writeDate(item.report_date));
}

/** On which days somebody has written a report: "2024-05-14". Months are loaded as they are looked at. */
export function useReportDays(employeeId: Id | undefined, shown: Date) {
  const [held, setHeld] = useState<{of?: Id; days: Days}>({days: noDays});
  const asked = useRef(new Set<string>());

  const keep = (key: string, days: readonly string[] | undefined) => {
    // After a failure the next look at the month asks again.
    if (!days) return void asked.current.delete(key);
    setHeld(({of, days: before}) => ({
      of: employeeId,
      days: new Set([...(of === employeeId ? before : []), ...days]),
    }));
  };
  const loadMonth = (day: Date) => {
    const key = `${employeeId} ${writeDate(day, 'YYYY-MM')}`;
    if (!employeeId || asked.current.has(key)) return;
    asked.current.add(key);
    void loadDays(employeeId, day).then(days => keep(key, days));
  };

  const month = writeDate(shown, 'YYYY-MM-01');
  const load = useEffectEvent((_employeeId: Id | undefined, first: string) => loadMonth(toDate(first)));
  useEffect(() => load(employeeId, month), [employeeId, month]);
  return {reportDays: held.of === employeeId ? held.days : noDays, loadMonth};
}
