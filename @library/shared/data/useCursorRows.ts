import {type PageAnswer, type PagedRows, type PagedRowsOptions, usePagedRows} from './usePagedRows';

export type CursorRowsOptions<Row, Answer extends PageAnswer<Row>> = Omit<
  PagedRowsOptions<Row, Answer>,
  'request' | 'sort'
> & {
  /** Without `hasMore`, the answer's `total` counts the rows from the cursor on. */
  request: (page: {cursor: string; limit: number}) => Promise<Answer>;
  /** The cursor of the next page, from the last row so far and the last answer. The first page's cursor is "". */
  cursorOf: (last: Row | undefined, previous: Answer | undefined) => string;
};

/**
 * `usePagedRows` for back ends whose pages begin at a row or a mark, not at a number. An empty page always ends the
 * list.
 */
export const useCursorRows = <Row, Answer extends PageAnswer<Row> = PageAnswer<Row>>({
  request,
  cursorOf,
  ...options
}: CursorRowsOptions<Row, Answer>): PagedRows<Row, Answer> =>
  usePagedRows<Row, Answer>({
    ...options,
    async request({page, limit, before, previous}) {
      const answer = await request({cursor: page === 1 ? '' : cursorOf(before.at(-1), previous), limit});
      const {items, data = items ?? [], total = 0, hasMore = total > data.length} = answer;
      return {...answer, total: 0, hasMore: hasMore && data.length > 0};
    },
  });
