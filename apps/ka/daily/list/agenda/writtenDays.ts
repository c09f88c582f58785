import type {Id} from '@library/core/id';
import {type DateInput, toDate, writeDate} from '@library/shared/dates';
import {call, listOf} from '@library/shared/http';
import {colors} from 'vantel';
import {orNothing} from '../../../api/orNothing';
import {dailyGateway} from '../../api';
import type {MarkedDates} from './days';

/** Marks for the days of a month on which the employee has written a report; nothing if they can't be loaded. */
export async function loadWrittenDays(
  employeeId: Id,
  dayInMonth: DateInput,
): Promise<MarkedDates | undefined> {
  const date = toDate(dayInMonth);
  const [year, month] = [date.getFullYear(), date.getMonth()];
  const asked = call(dailyGateway.checkIsWriteDailyReport, {
    emp_id: employeeId,
    report_date_start: writeDate(new Date(year, month, 1)),
    report_date_end: writeDate(new Date(year, month + 1, 0)),
  });
  const answer = await orNothing(asked);
  if (!answer) return undefined;
  return Object.fromEntries(
    listOf<{report_date: string}>(answer.data?.items).map(({report_date}) => [
      writeDate(report_date),
      {marked: true, dotColor: colors.success_6},
    ]),
  );
}
