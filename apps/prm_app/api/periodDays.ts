import {type DateRange, isoRange, monthBlock} from '@library/shared/dates';
import {endOfDay} from 'vantel/inner';
import type {DateDimension} from './options';

// Stands ready: back ends know the periods by their names, and no page shows their days yet.

const lengths = {LAST_7_DAYS: 7, LAST_30_DAYS: 30, LAST_90_DAYS: 90};

/** A month or quarter from its first to its last moment; of the last days, the first begins at the present time. */
export function getDateRange(period: DateDimension): DateRange {
  const now = new Date();
  if (period === 'THIS_MONTH') return monthBlock(now, 1);
  if (period === 'THIS_QUARTER') return monthBlock(now, 3);
  const start = new Date(now);
  start.setDate(now.getDate() + 1 - lengths[period]);
  return [start, endOfDay(now)];
}

/** "2024-05-01" and "2024-05-31". */
export const getStrRange = (period: DateDimension) => isoRange(getDateRange(period));
