import {type DateLimits, getQuickValue, keyOf, type QuickOption} from './quickRanges';
import {isSameDay} from '../core/dates';

/** One date, or the first and the last of a range. */
export type DateSelection = Date | readonly Date[] | null | undefined;

export const datesOf = (selection: DateSelection): readonly Date[] | undefined =>
  selection instanceof Date ? [selection] : (selection ?? undefined);

/** By content: a page may write `value={[from, to]}` and draw itself again at any time. */
export function isSameSelection(one: DateSelection, other: DateSelection): boolean {
  const [ours, others] = [datesOf(one), datesOf(other)];
  if (!ours || !others) return ours === others;
  return ours.length === others.length && ours.every((date, at) => Object.is(+date, +(others[at] as Date)));
}

/**
 * The quick range to mark: the one that was pressed as long as its days are the selected ones, else one that
 * happens to match a selected range.
 */
export function findMarked(
  selection: DateSelection,
  options: readonly QuickOption[],
  {minDate, maxDate}: DateLimits,
  {pressed, prefer}: {pressed: string; prefer: 'first' | 'last'},
): string {
  const [first, last = first] = datesOf(selection) ?? [];
  const matches = options
    .filter(option => {
      const [start, end] = getQuickValue(option, minDate, maxDate);
      return isSameDay(start, first) && isSameDay(end, last);
    })
    .map(keyOf);
  if (matches.includes(pressed)) return pressed;
  return (Array.isArray(selection) && matches.at(prefer === 'first' ? 0 : -1)) || '';
}
