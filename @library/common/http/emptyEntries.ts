import {isRecord} from '@library/core/isRecord';

/** How many entries the back end sent, of lists that have lost some. */
const sentCounts = new WeakMap<readonly unknown[], number>();

/**
 * Takes the empty entries out of all lists of records in an answer: nobody can draw them. Among numbers and texts null
 * is a gap and stays, as in a chart; a list that has nothing else is empty.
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

/** Whether the back end sent as many rows as were asked for, so that more may follow. */
export const isFullPage = (rows: readonly unknown[], limit: number) =>
  (sentCounts.get(rows) ?? rows.length) >= limit;

/** Each row made anew, of a page that stays as full as it was sent. */
export function mapRows<Row, Made>(rows: readonly Row[], make: (row: Row) => Made): readonly Made[] {
  const made = rows.map(row => make(row));
  const sent = sentCounts.get(rows);
  if (sent !== undefined) sentCounts.set(made, sent);
  return made;
}

/** Without the fields that have no value. */
export const withoutAbsent = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined && value !== null),
  ) as Partial<Fields>;
