import type {Id} from '@library/core/id';
import {writeDate} from '@library/shared/dates';
import {call} from '@library/shared/http';
import {addDays} from 'vantel/inner';
import {dailyReportApi} from '../../api';
import type {PerformanceCardData} from './figures';

/** A card's data as of yesterday. Nothing where the back end has none. */
export async function loadPerformance(
  isDoubleMonth: boolean,
  dept_id: Id | undefined,
): Promise<PerformanceCardData | undefined> {
  const request = {double_month: isDoubleMonth, ...(dept_id !== undefined && {dept_id})};
  const data = await call(dailyReportApi.getPerformanceCardData, request);
  const cost_progress_date = writeDate(addDays(new Date(), -1));
  return data ? {...data, isDoubleMonth, ...request, cost_progress_date} : undefined;
}
