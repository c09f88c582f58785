import {call} from '@library/shared/http';
import {useEffect, useEffectEvent} from 'react';
import {orNothing} from '../../api/orNothing';
import {useCommonContext} from '../../app/CommonContext';
import {dailyGateway} from '../api';
import {useDailyReportContext, withReadReport} from '../list/DailyReportContext';
import type {DailyReportRecord} from '../model/types';

/** Marks a report as read, also in the lists. A user who looks at another employee's reports leaves them unread. */
export function useReadMark(report: DailyReportRecord | undefined) {
  const {auth_employee: shown, opt_employee: operator} = useCommonContext().userInfo ?? {};
  const {setReportFactory} = useDailyReportContext();
  const isReader =
    shown?.employee_id !== undefined && String(shown.employee_id) === String(operator?.employee_id);
  const mark = useEffectEvent(async ({reportId}: DailyReportRecord) => {
    if (reportId && (await orNothing(call(dailyGateway.readDailyReportInfo, {report_id: reportId})))) {
      setReportFactory(withReadReport(reportId));
    }
  });
  // A link can open the report before the user is loaded.
  useEffect(() => {
    if (report && isReader) void mark(report);
  }, [report, isReader]);
}
