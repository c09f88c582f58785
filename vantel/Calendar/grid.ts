import {
  addDays,
  endOfDay,
  endOfMonth,
  endOfWeek,
  isSameDay,
  monthAndDay,
  startOfDay,
  startOfMonth,
  startOfWeek,
} from '../core/dates';
import type {DateLimits} from './quickRanges';

export type CalendarMode = 'day' | 'week' | 'month';
export type CellState = 'active' | 'range' | 'inactive';

type Unit = {
  startOf: (date: Date) => Date;
  endOf: (date: Date) => Date;
  /** Whether a range is a single cell, which the next tap extends. */
  isOne: (start: Date, end: Date) => boolean;
};

const units: Record<CalendarMode, Unit> = {
  day: {startOf: startOfDay, endOf: endOfDay, isOne: isSameDay},
  week: {startOf: startOfWeek, endOf: endOfWeek, isOne: (start, end) => isSameDay(addDays(start, 6), end)},
  month: {
    startOf: date => startOfMonth(date),
    endOf: endOfMonth,
    isOne: (start, end) => isSameDay(startOfMonth(start), startOfMonth(end)),
  },
};

/** The range after a tap: the tap extends a range of a single cell, and otherwise begins a new one. */
export function extendRange(
  mode: CalendarMode,
  [start, end = start]: readonly Date[],
  tapped: Date,
): [Date, Date] {
  const {endOf, isOne} = units[mode];
  if (!start || !end || !isOne(start, end)) return [tapped, endOf(tapped)];
  const [first, last] = [startOfDay(start), endOfDay(end)];
  return [tapped < first ? tapped : first, tapped > last ? endOf(tapped) : last];
}

/** Pages are counted in months, or in years where a page holds the months of one. */
export const pageOf = (date: Date, mode: CalendarMode) =>
  mode === 'month' ? date.getFullYear() : date.getFullYear() * 12 + date.getMonth();

export const firstDayOf = (page: number, mode: CalendarMode) =>
  mode === 'month' ? new Date(page, 0, 1) : new Date(Math.floor(page / 12), page % 12, 1);

export type Cell = {
  /** The first day of the cell. */
  date: Date;
  label: string;
  state: CellState;
  isDisabled: boolean;
  isToday: boolean;
  /** Only in a range of several cells. */
  edge?: 'start' | 'end';
};

export type Columns = Readonly<Record<CalendarMode, number>>;

export type Grid = {
  mode: CalendarMode;
  page: number;
  /** `undefined` marks today, an empty list marks nothing. */
  selection: readonly Date[] | undefined;
  limits: DateLimits;
  columns?: Columns;
};

const gridColumns: Columns = {day: 7, week: 3, month: 6};

const series = (length: number, dateAt: (at: number) => Date) => Array.from({length}, (_, at) => dateAt(at));

function datesOf(mode: CalendarMode, first: Date): Date[] {
  if (mode === 'month') return series(12, at => startOfMonth(first, at));
  const lastDay = endOfMonth(first).getDate();
  if (mode === 'week') {
    const monday = startOfWeek(first);
    const weeks = Math.ceil((((first.getDay() + 6) % 7) + lastDay) / 7);
    return series(weeks, at => addDays(monday, at * 7));
  }
  const before = first.getDay();
  return series(Math.ceil((before + lastDay) / 7) * 7, at => addDays(first, at - before));
}

const labels: Record<CalendarMode, (date: Date) => string> = {
  day: date => String(date.getDate()),
  week: date => `${monthAndDay(date)}~${monthAndDay(addDays(date, 6))}`,
  month: date => `${date.getMonth() + 1}月`,
};

/** The cells of a page in rows. Places without a cell are empty. */
export function gridRows({
  mode,
  page,
  selection,
  limits,
  columns: perRow = gridColumns,
}: Grid): (Cell | undefined)[][] {
  const {startOf} = units[mode];
  const first = firstDayOf(page, mode);
  const now = new Date();
  const [start, end = start] = selection ?? [now, now];
  const [from, to] = [start && startOf(start), end && startOf(end)];
  // A week is open only when all of its days are.
  const earliest = limits.minDate && (mode === 'month' ? startOfMonth : startOfDay)(limits.minDate);
  const latest = limits.maxDate && endOfDay(mode === 'month' ? endOfMonth(limits.maxDate) : limits.maxDate);

  const cells = datesOf(mode, first).map((date): Cell => {
    const isEnd = [from, to].some(one => one?.getTime() === date.getTime());
    const isLong = +(from ?? 0) !== +(to ?? 0);
    const isBetween = !!from && !!to && date > from && date < to;
    return {
      date,
      label: labels[mode](date),
      state: isEnd ? 'active' : isBetween ? 'range' : 'inactive',
      isDisabled:
        (!!earliest && date < earliest) ||
        (!!latest && units[mode].endOf(date) > latest) ||
        (mode === 'day' && date.getMonth() !== first.getMonth()),
      isToday: mode === 'day' && isSameDay(date, now),
      edge: isEnd && isLong ? (from?.getTime() === date.getTime() ? 'start' : 'end') : undefined,
    };
  });
  const columns = perRow[mode];
  return Array.from({length: Math.ceil(cells.length / columns)}, (_, row) =>
    Array.from({length: columns}, (__, column) => cells[row * columns + column]),
  );
}
