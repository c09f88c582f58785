/*
 * Turns a quick option, a built-in key or a record with its own dates, into the start of its first
 * day and the end of its last. `rangeOf` finds the days, reading the clock at each call for
 * built-in keys, and `getQuickValue` then cuts them to the limits. An option without days passes
 * through both as an empty list.
 */
import {endOfDay, endOfMonth, endOfWeek, startOfDay, startOfMonth, startOfWeek} from '../core/dates';

export const quickSelectMap = {
  today: '今日',
  week: '本周',
  month: '本月',
  lastMonth: '上月',
  bimonthly: '本双月',
} as const;

export type QuickKey = keyof typeof quickSelectMap;

/**
 * Looks at own keys, so inherited names such as `toString` don't pass.
 */
export const isQuickKey = (key: string): key is QuickKey => Object.hasOwn(quickSelectMap, key);

export type QuickRange = {
  label: string;
  value: string;
  /** The first and the last day. */
  dates?: readonly Date[];
  disabled?: boolean;
  active?: boolean;
};

export type QuickOption = QuickKey | QuickRange;

export type DateLimits = {minDate?: Date; maxDate?: Date};

const builtInRanges: Record<QuickKey, (now: Date) => [Date, Date]> = {
  today: now => [startOfDay(now), endOfDay(now)],
  week: now => [startOfWeek(now), endOfWeek(now)],
  month: now => [startOfMonth(now), endOfMonth(now)],
  lastMonth: now => [startOfMonth(now, -1), endOfMonth(startOfMonth(now, -1))],
  bimonthly: now => {
    // Months count from zero: June is 5, the remainder 1 leads back to May, and May itself stays.
    const first = startOfMonth(now, -(now.getMonth() % 2));
    return [first, endOfMonth(startOfMonth(first, 1))];
  },
};

function rangeOf(option: QuickOption): [Date, Date] | [] {
  if (typeof option === 'string') return isQuickKey(option) ? builtInRanges[option](new Date()) : [];
  const [first, last] = option.dates ?? [];
  // Both dates are needed; a list with one gives no range.
  return first && last ? [startOfDay(first), endOfDay(last)] : [];
}

/** The days of a quick range within the limits, or none. A range beyond a limit ends before it starts. */
export function getQuickValue(option: QuickOption, minDate?: Date, maxDate?: Date): [Date, Date] | [] {
  const [start, end] = rangeOf(option);
  if (!start || !end) return [];
  return [
    minDate && start < minDate ? startOfDay(minDate) : start,
    maxDate && end > maxDate ? endOfDay(maxDate) : end,
  ];
}

export const keyOf = (option: QuickOption) => (typeof option === 'string' ? option : option.value);
