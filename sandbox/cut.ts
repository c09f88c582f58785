/**
 * Whether one of the values is among those that a filter asks for: one or a list, as numbers or texts. Nothing, an
 * empty text and an empty list leave all.
 */
export function isAmong(chosen: unknown, ...values: readonly unknown[]): boolean {
  const asked = [chosen ?? []].flat().filter(one => one !== '');
  return asked.length === 0 || asked.some(one => values.some(value => String(value) === String(one)));
}

/** A page of rows, counted from 1. Callers send numbers as texts, too. */
export function cutPage<Row>(rows: readonly Row[], page: unknown = 1, size: unknown = 20): Row[] {
  const start = (Math.max(Number(page) || 1, 1) - 1) * Number(size);
  return rows.slice(start, start + Number(size));
}

/**
 * What follows the row that a cursor names, the first rows without one. `next` is the cursor for more; after the last
 * row, or when the named one has gone, there is none.
 */
export function cutAfter<Row>(
  rows: readonly Row[],
  cursor: unknown,
  limit: unknown = 20,
  cursorOf: (row: Row) => string | number,
) {
  const isFirst = cursor === undefined || cursor === null || cursor === '';
  const at = rows.findIndex(row => String(cursorOf(row)) === String(cursor));
  const following = isFirst ? rows : at < 0 ? [] : rows.slice(at + 1);
  const cut = following.slice(0, Number(limit));
  const last = cut.at(-1);
  return {rows: cut, next: last && cut.length < following.length ? cursorOf(last) : undefined};
}
