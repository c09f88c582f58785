import {isFullPage} from '@library/common/http';
import {byItself, rememberAsking} from '@library/core/byItself';
import {type DependencyList, useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {LoadingStatus, type TableChange} from 'vantel';
import {type FetchPageResult, type Paging, usePaging} from 'vantel/inner';
import {useDeepCompareMemo} from './deep';

export type RowSort = {key: string; order: 'ascend' | 'descend'};

export type PageRequest<Row, Answer> = {
  page: number;
  limit: number;
  sort?: RowSort;
  /** For back ends that go on from a row or a mark: the rows of the pages before, and the answer to the last of them. */
  before: readonly Row[];
  previous?: Answer;
};

/**
 * A page as back ends answer it: `items` and mostly a `total`. Where that has to be worked out first, `data` and
 * `hasMore` of the kit.
 */
export type PageAnswer<Row> = FetchPageResult<Row> & {readonly items?: readonly Row[] | null};

export type PagedRowsOptions<Row, Answer extends PageAnswer<Row>> = {
  request: (page: PageRequest<Row, Answer>) => Promise<Answer | null | undefined>;
  /** Where the list ends: with as many rows as there are in total, or for want of a total with a page that isn't full. */
  endsWith?: 'total' | 'shortPage';
  /** What is asked for: when it says something else, the list starts over. */
  trigger: DependencyList;
  /** Another value asks once more for the same: as many rows as there are stay, and in their place. */
  refresh?: unknown;
  /** Now there is nothing to ask for: all stays as it is. */
  skip?: boolean;
  limit?: number;
  sort?: RowSort;
  /** How long to wait for a further change of what is asked for, in milliseconds. */
  delay?: number;
  /** Rows that are kept by somebody who outlives the page: shown at once, until the first page is there. */
  held?: {rows: readonly Row[]; keep: (rows: readonly Row[]) => void};
  /** The user pulls the list down, or `refresh` is called: time for what stands beside it. */
  onRefresh?: () => void;
  onError?: (error: unknown) => void;
};

export type PagedRows<Row, Answer> = {
  /** "waiting" until there is something to ask for. */
  phase: 'waiting' | 'loading' | 'ready' | 'failed';
  /** Always of one query and one order; they stay when a further page fails. */
  rows: readonly Row[];
  total: number;
  /** What the latest page came with. */
  answer?: Answer;
  failure: string;
  hasMore: boolean;
  sort?: RowSort;
  sortBy: (sort?: RowSort) => void;
  /** The next page; whether there was one to ask for. */
  more: () => boolean;
  /** The same for the kit's scrolling table: whether it brought rows and more remain. Rejects when it fails. */
  reachEnd: () => Promise<boolean>;
  /** All rows that are there again: who stands among them keeps the place. */
  refresh: () => void;
  /** From an empty list. */
  startOver: () => void;
  /** Asks again for what has failed. */
  retry: () => void;
  /** For the kit's table. */
  onTableChange: (kind: 'sort' | 'loadMore', change: TableChange<Row>) => void;
  /** For the kit's list. */
  paging: Paging<Row>;
};

const phases = {
  [LoadingStatus.Loading]: 'loading',
  [LoadingStatus.LoadedFailure]: 'failed',
  [LoadingStatus.Loaded]: 'ready',
  [LoadingStatus.AllLoaded]: 'ready',
} as const;

/**
 * Rows that the back end cuts into pages and sorts. Another query or order makes void whatever runs or waits; further
 * pages wait their turn.
 */
export function usePagedRows<Row, Answer extends PageAnswer<Row> = PageAnswer<Row>>({
  request,
  endsWith = 'total',
  trigger,
  refresh,
  skip = false,
  limit = 20,
  sort: firstSort,
  delay = 0,
  held,
  onRefresh,
  onError,
}: PagedRowsOptions<Row, Answer>): PagedRows<Row, Answer> {
  const [sort, sortBy] = useState(firstSort);
  const asked = useDeepCompareMemo([trigger, sort]);
  const wish = useRef<unknown>(undefined);

  const ask = async (page: PageRequest<Row, Answer>): Promise<FetchPageResult<Row>> => {
    const answer = await request(page);
    if (!answer?.items) return answer ?? {};
    const data = answer.items;
    return endsWith === 'total'
      ? {...answer, data}
      : {...answer, data, total: 0, hasMore: isFullPage(data, limit)};
  };
  const list = usePaging<Row>(
    {
      pagination: {limit},
      onRefresh,
      async onFetch({page}, before): Promise<FetchPageResult<Row>> {
        if (page > 1) {
          return ask({page, limit, sort, before: before.rows, previous: before.answer as Answer});
        }
        const mine = (wish.current = Symbol('first page'));
        const asBefore = rememberAsking();
        if (delay > 0) await new Promise(resolve => setTimeout(resolve, delay));
        // Nobody waits for it any more.
        return wish.current === mine ? asBefore(() => ask({page, limit, sort, before: []})) : {};
      },
    },
    false,
    undefined,
    skip || held?.rows.length ? LoadingStatus.Loaded : LoadingStatus.Loading,
  );
  const {paging, status, failure, error} = list;
  const answer = list.answer as Answer | undefined;
  const rows: readonly Row[] = held?.rows ?? list.rows;

  const isFirst = useRef(true);
  const loadedFor = useRef(refresh);
  const load = useEffectEvent((_asked: unknown) => {
    loadedFor.current = refresh;
    const showsHeld = isFirst.current && !!held?.rows.length;
    isFirst.current = false;
    if (showsHeld) return void paging.refresh();
    held?.keep([]);
    void paging.startOver();
  });
  // Before the page is painted: rows never stand under another query.
  useLayoutEffect(() => {
    if (skip) return undefined;
    load(asked);
    return () => {
      wish.current = undefined;
      paging.stop();
    };
  }, [asked, skip, paging]);

  const loadAnew = useEffectEvent((reason: unknown) => {
    if (skip || loadedFor.current === reason) return;
    loadedFor.current = reason;
    void paging.renew(byItself);
  });
  useEffect(() => loadAnew(refresh), [refresh]);

  const keep = useEffectEvent(({data = []}: FetchPageResult<Row>) =>
    held?.keep([...held.rows.slice(0, list.rows.length - data.length), ...data]),
  );
  useLayoutEffect(() => {
    if (answer) keep(answer);
  }, [answer]);

  const hasFailed = status === LoadingStatus.LoadedFailure;
  const tell = useEffectEvent((why: unknown) => onError?.(why));
  // A refresh that fails after a failure is told, too.
  useEffect(() => {
    if (hasFailed) tell(error);
  }, [hasFailed, error]);

  const hasMore = status !== LoadingStatus.AllLoaded;
  const more = () => {
    if (hasMore) void paging.loadMore();
    return hasMore;
  };
  const reachEnd = async () => {
    if (!hasMore) return false;
    const ending = await paging.loadMore();
    const now = paging.getState();
    if (ending === 'failed') throw now.error;
    // Of another query's rows, nobody has reached the end yet.
    if (ending === 'superseded' || now.status === LoadingStatus.Loading) return true;
    return now.status !== LoadingStatus.AllLoaded && !!now.answer?.data?.length;
  };
  return {
    phase: status === LoadingStatus.Loaded && !answer ? 'waiting' : phases[status],
    rows,
    total: answer?.total ?? 0,
    answer,
    failure,
    hasMore,
    sort,
    sortBy,
    more,
    reachEnd,
    refresh: () => void paging.renew(),
    startOver: () => void paging.startOver(),
    retry: () => paging.retry(),
    onTableChange(kind, change) {
      if (kind === 'loadMore') more();
      else if (change.sort) {
        const {key, order} = change.sort;
        sortBy(order ? {key, order} : undefined);
      }
    },
    paging,
  };
}
