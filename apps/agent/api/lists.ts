import type {Figure} from '@library/shared/format';

/** A number, or a text if it has too many digits; missing where there is none. */
export type Value = Figure;

/** Days as "2024-05-15"; both are part of the period. */
export type Period = {beginDate?: string; endDate?: string};
export type Sorting = {sortField?: string; sortDir?: string};
export type Paging = {page?: number; size?: number};

/** The first row of each page sums up the whole list, and has no id. */
export type ListAnswer<Row> = {total?: number; data?: readonly Partial<Row>[]};

/** The rows of a page without the summary. */
export const rowsOf = <Row, Key extends keyof Row>(answer: ListAnswer<Row> | undefined, id: Key): Row[] =>
  (answer?.data ?? []).filter((row): row is Row => !!row[id]);

/** The row with this id. A request without an id gives other rows, which must not be taken for it. */
export const rowOf = <Row, Key extends keyof Row>(
  answer: ListAnswer<Row> | undefined,
  key: Key,
  id: Row[Key],
): Row | undefined => rowsOf(answer, key).find(row => String(row[key]) === String(id));
