/**
 * Whether a filter lets one of the values through. `chosen` is one value or a list, as numbers or texts; an empty one
 * lets everything through.
 */
export function isAmong(chosen: unknown, ...values: readonly unknown[]): boolean {
  const asked = [chosen ?? []].flat().filter(one => one !== '');
  return asked.length === 0 || asked.some(one => values.some(value => String(value) === String(one)));
}

/** Reads a list that comes as JSON or separated by commas. -1 and "all" are filters that aren't set. */
export function listed(value: unknown): readonly string[] {
  const read: unknown = typeof value === 'string' && value.startsWith('[') ? JSON.parse(value) : value;
  const values = typeof read === 'string' ? read.split(',') : [read ?? []].flat(2);
  return values.map(String).filter(one => !['', '-1', 'all'].includes(one));
}

/** A page of rows, counted from 1. Callers send numbers as texts, too. */
export function cutPage<Row>(rows: readonly Row[], page: unknown = 1, size: unknown = 20): Row[] {
  const start = (Math.max(Number(page) || 1, 1) - 1) * Number(size);
  return rows.slice(start, start + Number(size));
}
