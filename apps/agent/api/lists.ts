import type {Figure} from '@library/shared/format';

/** A number, or a text where it has too many digits; nothing where there is none. */
export type Value = Figure;

/** Days as "2024-05-15"; both belong to the period. */
export type Period = {beginDate?: string; endDate?: string};
export type Sorting = {sortField?: string; sortDir?: string};
export type Paging = {page?: number; size?: number};

/** Before the rows of the page stands one that sums up all: it has no id. */
export type ListAnswer<Row> = {total?: number; data?: readonly Partial<Row>[]};

/** Without the summary. */
export const rowsOf = <Row, Key extends keyof Row>(answer: ListAnswer<Row> | undefined, id: Key): Row[] =>
  (answer?.data ?? []).filter((row): row is Row => !!row[id]);

/** The row that was asked for by its id. Who asks without one gets others, which must not pass for it. */
export const rowOf = <Row, Key extends keyof Row>(
  answer: ListAnswer<Row> | undefined,
  key: Key,
  id: Row[Key],
): Row | undefined => rowsOf(answer, key).find(row => String(row[key]) === String(id));
