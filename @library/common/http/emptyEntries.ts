import {isRecord} from '@library/core/isRecord';

/** The original lengths of lists from which empty entries were removed. */
const sentCounts = new WeakMap<readonly unknown[], number>();

/**
 * Removes the empty entries from all lists of records in an answer, because they can't be drawn. In lists of numbers
 * and texts, null is a gap, as in a chart, and stays; a list of nothing but null becomes empty.
 */
export function dropEmptyEntries(value: unknown) {
  if (typeof value !== 'object' || value === null) return;
  for (const part of Object.values(value)) dropEmptyEntries(part);
  if (!Array.isArray(value) || !value.includes(null)) return;
  if (!value.some(isRecord) && value.some(entry => entry !== null)) return;
  sentCounts.set(value, value.length);
  let kept = 0;
  for (const entry of value) if (entry !== null) value[kept++] = entry;
  value.length = kept;
}

/** Whether the back end has sent as many rows as requested, so that there may be more. */
export const isFullPage = (rows: readonly unknown[], limit: number) =>
  (sentCounts.get(rows) ?? rows.length) >= limit;

/** Maps the rows of a page. `isFullPage` gives the same for the result as for `rows`. */
export function mapRows<Row, Made>(rows: readonly Row[], make: (row: Row) => Made): readonly Made[] {
  const made = rows.map(row => make(row));
  const sent = sentCounts.get(rows);
  if (sent !== undefined) sentCounts.set(made, sent);
  return made;
}

/** Leaves out the fields without a value. */
export const withoutAbsent = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined && value !== null),
  ) as Partial<Fields>;
