import type {StoreEmitter} from '@library/core/store';
import type {ComponentType, ReactNode} from 'react';

/** A keyword, and of which kind it is when a suggestion has told it. */
export type Sought = {searchValue: string; kind?: string};
export type FoundRequest = Sought & {pageNumber: number; pageSize: number};
export type FoundPage<Row = any> = {items?: readonly Row[] | null; total?: number};

/** What the page with the results is opened with. */
export type SearchedParams = Sought & {
  /** Names the search, for its history and its survey. */
  storageKey?: string;
  onSearchedFetch: (request: FoundRequest, states: any) => Promise<FoundPage>;
  renderSearchedItem: (item: {data: any; searchValue: string}) => ReactNode;
  /** Keeps what it filters by, and tells it when it starts and after every change. */
  SearchedFilter?: ComponentType<{onChanged: (states: any) => void}>;
  renderTips?: (found: {searchValue: string; apiResponse: FoundPage}) => ReactNode;
  /** After each page with results, as for a survey. */
  onFound?: () => void;
  /** Counts changes of what is found: both steps ask for it again then. */
  changes?: StoreEmitter<number>;
};

type Offered = Partial<SearchedParams> & Pick<SearchedParams, 'searchValue'>;

/** What a page opens a search with: how suggestions are found and drawn, and how the results are. */
export type SearchingParams = Partial<Omit<SearchedParams, keyof Sought>> & {
  /** Stands in the empty field. */
  placeholder?: string;
  onSearchingFetch: (request: FoundRequest) => Promise<FoundPage>;
  searchingItemKeyField?: string;
  searchingItemLabelField?: string;
  renderSearchingItem?: (item: {
    data: any;
    searchValue: string;
    navigateToSearched: (params: Offered) => void;
  }) => ReactNode;
};
