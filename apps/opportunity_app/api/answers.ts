import {isRecord} from '@library/core/isRecord';
import {type CallOptions, callForBody, listOf, type Operation} from '@library/shared/http';

/** A page of a list. `total` counts the rows of all pages. */
export type Page<Row> = {readonly total: number; readonly items: readonly Row[]};
export type PageFields = {pageNumber: number; pageSize: number};

type Caller<Fields extends object, Data> = (fields: Fields, options?: CallOptions) => Promise<Data>;

/** Calls an operation and returns a list, an empty one if the answer is none. */
export const listCall =
  <Fields extends object, Row>(operation: Operation<Fields, unknown>): Caller<Fields, readonly Row[]> =>
  async (fields, options) =>
    listOf<Row>((await callForBody(operation as Operation<object, unknown>, fields, options)).data);

export const pageCall =
  <Fields extends object, Row>(operation: Operation<Fields, unknown>): Caller<Fields, Page<Row>> =>
  async (fields, options) => {
    const {data} = await callForBody(operation as Operation<object, unknown>, fields, options);
    const {total, items} = isRecord(data) ? data : {};
    return {total: Number(total) || 0, items: listOf<Row>(items)};
  };

/** Fetches page after page until it has all rows. */
export async function everyRow<Row>(fetchPage: (page: PageFields) => Promise<Page<Row>>, pageSize = 100) {
  const rows: Row[] = [];
  for (let pageNumber = 1; ; pageNumber += 1) {
    const {total, items} = await fetchPage({pageNumber, pageSize});
    rows.push(...items);
    if (items.length === 0 || rows.length >= total) return rows;
  }
}
