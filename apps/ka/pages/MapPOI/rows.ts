import {latest} from '@library/core/latest';

/** The result of a load; `superseded` if a newer one has replaced it. */
type Ending = 'loaded' | 'failed' | 'superseded';

/** Where the list stands; `loaded` and `emptied` are told for a moment after a page. */
export type PagedPhase = 'loading' | 'loaded' | 'emptied' | 'more' | 'end';
export type PagedRequest = {page: number; limit: number};

export type PagedRowsSource<Row> = {
  /** An answer without a list means that the page isn't ready yet and can be asked for again. */
  fetchData: (request: PagedRequest, isRefresh: boolean) => Promise<readonly Row[] | null | undefined>;
  pagination?: PagedRequest;
  /** A refresh that finds nothing leaves the shown rows. */
  keepsRows?: boolean;
  onLoadSuccess?: (rows: readonly Row[]) => void;
  /** Gets the failure, or the answer that has no rows. */
  onLoadError?: (reason: unknown) => void;
};

export type PagedState<Row> = {
  readonly rows: readonly Row[];
  readonly phase: PagedPhase;
  /** The number of rows on the last page. */
  readonly count: number;
};

const TOLD_FOR = {loaded: 1800, emptied: 800};
const EMPTY_AFTER = 1000;
const firstPage: PagedRequest = {page: 1, limit: 30};

/** Rows that come page by page. The newest load counts; a page that fails takes none away. */
export class TimedRows<Row> {
  #source: PagedRowsSource<Row>;
  #state: PagedState<Row> = {rows: [], phase: 'end', count: 0};
  #next: PagedRequest;
  /** After a failure the user asks again by a press, not by the scrolling that goes on. */
  #followsScroll = true;
  /** The user has reached the end while the list still told of its last page. */
  #hasReachedEnd = false;
  #timer: ReturnType<typeof setTimeout> | undefined;
  readonly #loads = latest();
  readonly #listeners = new Set<() => void>();

  constructor(source: PagedRowsSource<Row>) {
    this.#source = source;
    this.#next = source.pagination ?? firstPage;
  }

  readonly follow = (source: PagedRowsSource<Row>) => {
    this.#source = source;
  };
  readonly state = () => this.#state;
  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  /** Begins again with an empty list. */
  readonly reset = () => {
    this.#next = this.#source.pagination ?? firstPage;
    this.#change({rows: [], count: 0});
    return this.#load('first');
  };
  readonly refresh = () => this.#load('refresh');
  readonly more = () => this.#load('next');
  readonly reachEnd = () => {
    this.#hasReachedEnd = this.#state.phase === 'loaded';
    if (this.#state.phase !== 'more' || !this.#followsScroll) return;
    this.#followsScroll = false;
    void this.more();
  };
  readonly replace = (rows: readonly Row[]) => this.#change({rows});
  readonly stop = () => {
    this.#loads.cancel();
    clearTimeout(this.#timer);
  };

  async #load(kind: 'first' | 'refresh' | 'next'): Promise<Ending> {
    const isFirst = kind !== 'next';
    const request = isFirst ? (this.#source.pagination ?? firstPage) : this.#next;
    clearTimeout(this.#timer);
    const isLatest = this.#loads.start();
    if (kind !== 'refresh') this.#change({phase: 'loading'});
    try {
      const rows = await this.#source.fetchData(request, kind === 'refresh');
      if (!isLatest()) return 'superseded';
      if (rows && rows.length > 0) this.#show(rows, request, kind);
      else this.#end(rows, request, kind);
      return 'loaded';
    } catch (error) {
      if (!isLatest()) return 'superseded';
      if (kind !== 'refresh') this.#followsScroll = false;
      // The message about the last page ends, as its timer has been stopped.
      const hasEnded = kind === 'refresh' && this.#state.phase === 'end';
      this.#change({count: 0, phase: hasEnded ? 'end' : 'more'});
      this.#source.onLoadError?.(error);
      return 'failed';
    }
  }

  #show(rows: readonly Row[], request: PagedRequest, kind: string) {
    const rest: PagedPhase = rows.length < request.limit ? 'end' : 'more';
    this.#next = {...request, page: request.page + 1};
    this.#followsScroll = true;
    this.#hasReachedEnd = false;
    this.#change({
      rows: kind === 'next' ? [...this.#state.rows, ...rows] : rows,
      count: rows.length,
      phase: kind === 'refresh' || rest === 'end' ? rest : 'loaded',
    });
    this.#source.onLoadSuccess?.(rows);
    if (this.#state.phase !== 'loaded') return;
    this.#later(TOLD_FOR.loaded, () => {
      this.#change({phase: rest});
      if (this.#hasReachedEnd) this.reachEnd();
    });
  }

  #end(answer: readonly Row[] | null | undefined, {page}: PagedRequest, kind: string) {
    // An empty result that comes at once would look as if the list hadn't been loaded.
    this.#later(EMPTY_AFTER, () => {
      const isEmptied = kind === 'refresh' && !this.#source.keepsRows;
      const first = (this.#source.pagination ?? firstPage).page;
      const isTold = kind !== 'refresh' && page !== 1;
      const hasMore = !answer && page > first;
      this.#change({
        count: 0,
        phase: isTold ? 'emptied' : 'end',
        ...(isEmptied && {rows: []}),
      });
      this.#source.onLoadError?.(answer);
      if (isTold) this.#later(TOLD_FOR.emptied, () => this.#change({phase: hasMore ? 'more' : 'end'}));
    });
  }

  #later(time: number, act: () => void) {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(act, time);
  }

  #change(state: Partial<PagedState<Row>>) {
    this.#state = {...this.#state, ...state};
    for (const listener of this.#listeners) listener();
  }
}
