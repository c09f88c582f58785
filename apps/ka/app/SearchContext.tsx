import {StoreEmitter, useEmitterState} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {withNewest} from '@library/shared/search';
import {createContext, type ReactNode, useContext, useEffect, useMemo} from 'react';

export const COMMON_SEARCH_KEY = {DAILY: 'dailyReport', SPECIAL_PROJECT: 'specialProject'} as const;
export const CACHE_KEYS_LIMIT = 20;

type Searches = {
  /** The newest first, each once. */
  readonly searchHistoryKeys: readonly string[];
  /** When the search page was told to load its list again. */
  readonly refreshTimestamp?: number;
};
type SearchInfo = Readonly<Record<string, Searches>>;

const operations = {
  getSearchHistoryKeys: (searchKey: string) => searches.value[searchKey]?.searchHistoryKeys ?? [],
  addSearchHistoryKeys(searchKey: string, text: string) {
    const word = text.trim();
    if (!word) return;
    const {searchHistoryKeys = [], ...more} = searches.value[searchKey] ?? {};
    change(searchKey, {...more, searchHistoryKeys: withNewest(searchHistoryKeys, word, CACHE_KEYS_LIMIT)});
  },
  delSearchHistoryKeys(searchKey: string, index: number) {
    const known = searches.value[searchKey];
    if (known) change(searchKey, {searchHistoryKeys: known.searchHistoryKeys.toSpliced(index, 1)});
  },
  clearSearchHistoryKeys: (searchKey: string) => change(searchKey, {searchHistoryKeys: []}),
  refreshList: (searchKey: string) =>
    change(searchKey, {
      searchHistoryKeys: operations.getSearchHistoryKeys(searchKey),
      refreshTimestamp: Date.now(),
    }),
};

/** Kept for the run, or until another user signs in. */
const searches = new StoreEmitter<SearchInfo>({});
onUserReset(() => searches.emit({}));
const change = (searchKey: string, next: Searches) => searches.emit({...searches.value, [searchKey]: next});

/** A `refreshTimestamp` holds only while the app is open. */
const forgetRefreshes = () =>
  searches.emit(
    Object.fromEntries(
      Object.entries(searches.value).map(([key, {searchHistoryKeys}]) => [key, {searchHistoryKeys}]),
    ),
  );

export type SearchContextValue = {readonly searchInfo: SearchInfo} & Partial<typeof operations>;
export const SearchContext = createContext<SearchContextValue>({searchInfo: {}});
export const useSearchContext = () => useContext(SearchContext);

export function SearchContextWrapper({children}: {children: ReactNode}) {
  const searchInfo = useEmitterState(searches);
  useEffect(() => forgetRefreshes, []);
  const value = useMemo(() => ({searchInfo, ...operations}), [searchInfo]);
  return <SearchContext.Provider value={value}>{children}</SearchContext.Provider>;
}
