import type {StoreEmitter} from '@library/core/store';
import type {ComponentType, ReactNode} from 'react';

/** A keyword, and its kind if it comes from a suggestion. */
export type Sought = {searchValue: string; kind?: string};
export type FoundRequest = Sought & {pageNumber: number; pageSize: number};
export type FoundPage<Row = any> = {items?: readonly Row[] | null; total?: number};

/** The parameters of the page with the results. */
export type SearchedParams = Sought & {
  /** Names the search, for its history and its survey. */
  storageKey?: string;
  onSearchedFetch: (request: FoundRequest, states: any) => Promise<FoundPage>;
  renderSearchedItem: (item: {data: any; searchValue: string}) => ReactNode;
  /** Draws the filters and keeps their state. It calls `onChanged` at first and after each change. */
  SearchedFilter?: ComponentType<{onChanged: (states: any) => void}>;
  renderTips?: (found: {searchValue: string; apiResponse: FoundPage}) => ReactNode;
  /** Called after each page with results, for example to show a survey. */
  onFound?: () => void;
  /** Counts the changes of the records that are searched. After a change both steps load again. */
  changes?: StoreEmitter<number>;
};

type Offered = Partial<SearchedParams> & Pick<SearchedParams, 'searchValue'>;

/** The parameters of a search: how suggestions and results are loaded and drawn. */
export type SearchingParams = Partial<Omit<SearchedParams, keyof Sought>> & {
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
