import {type DateLimits, getQuickValue, keyOf, type QuickOption} from './quickRanges';
import {isSameDay} from '../core/dates';

/** One date, or the first and the last of a range. */
export type DateSelection = Date | readonly Date[] | null | undefined;

export const datesOf = (selection: DateSelection): readonly Date[] | undefined =>
  selection instanceof Date ? [selection] : (selection ?? undefined);

/** Compares the content, because a page may make a new `value={[from, to]}` at each drawing. */
export function isSameSelection(one: DateSelection, other: DateSelection): boolean {
  const [ours, others] = [datesOf(one), datesOf(other)];
  if (!ours || !others) return ours === others;
  return ours.length === others.length && ours.every((date, at) => Object.is(+date, +(others[at] as Date)));
}

/**
 * The key of the quick range that is marked: the pressed one as long as its days are selected, otherwise one that
 * matches the selected range.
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
