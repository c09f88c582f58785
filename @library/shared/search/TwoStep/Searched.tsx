import {latest} from '@library/core/latest';
import {useEffect, useRef, useState} from 'react';
import {RefreshList, type RefreshListHandle} from 'vantel';
import {Frame} from './Frame';
import {fetchFound, pagination} from './fetchFound';
import type {FoundPage, SearchedParams} from './types';
import {useVersion} from './useVersion';

export type SearchedProps = {
  params: SearchedParams;
  onBack: () => void;
  /** Goes back to the first step, where the user can change the keyword. */
  onRefill: (keyword: string) => void;
};

/** The second step: the results for a keyword, below the filters and tips of the page that opened the search. */
export function Searched({params, onBack, onRefill}: SearchedProps) {
  const {searchValue, kind, onSearchedFetch, renderSearchedItem, SearchedFilter, renderTips, onFound} =
    params;
  const list = useRef<RefreshListHandle>(null);
  const states = useRef<unknown>(undefined);
  const [loads] = useState(latest);
  const [apiResponse, setResponse] = useState<FoundPage>({});
  const filter = (next: unknown) => {
    const isFirst = states.current === undefined;
    states.current = next;
    // The list loads its first page by itself.
    if (isFirst) return;
    // The tip belongs to the results with the former filters.
    loads.cancel();
    setResponse({});
    list.current?.onManualRefresh();
  };
  const version = useVersion(params.changes);
  const shown = useRef(version);
  useEffect(() => {
    if (shown.current !== version) list.current?.handleRefresh();
    shown.current = version;
  }, [version]);

  return (
    <Frame
      routeName="Searched"
      onBack={onBack}
      clearButtonMode="never"
      text={searchValue}
      onFocus={() => onRefill(searchValue)}
    >
      {SearchedFilter && <SearchedFilter onChanged={filter} />}
      {renderTips?.({searchValue, apiResponse})}
      <RefreshList<unknown>
        key={`${kind} ${searchValue}`}
        ref={list}
        isInitialFetch
        pagination={pagination}
        onFetch={async request => {
          const ask = (page: Parameters<typeof onSearchedFetch>[0]) =>
            onSearchedFetch({...page, ...(kind && {kind})}, states.current ?? {});
          const isLatest = loads.start();
          const {found, ...page} = await fetchFound(ask, searchValue, request);
          if (isLatest()) {
            setResponse(found);
            if (page.data.length > 0) onFound?.();
          }
          return page;
        }}
        renderItem={data => <>{renderSearchedItem({data, searchValue})}</>}
      />
    </Frame>
  );
}
