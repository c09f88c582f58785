import {isRecord} from '@library/core/isRecord';
import {type CallOptions, callForBody, listOf, type Operation} from '@library/shared/http';

/** Rows of a list, and how many there are in all. */
export type Page<Row> = {readonly total: number; readonly items: readonly Row[]};
export type PageFields = {pageNumber: number; pageSize: number};

type Caller<Fields extends object, Data> = (fields: Fields, options?: CallOptions) => Promise<Data>;

/** A list, whatever the back end has sent in its place. */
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

/** All rows, where one page may not hold them. */
export async function everyRow<Row>(fetchPage: (page: PageFields) => Promise<Page<Row>>, pageSize = 100) {
  const rows: Row[] = [];
  for (let pageNumber = 1; ; pageNumber += 1) {
    const {total, items} = await fetchPage({pageNumber, pageSize});
    rows.push(...items);
    if (items.length === 0 || rows.length >= total) return rows;
  }
}
