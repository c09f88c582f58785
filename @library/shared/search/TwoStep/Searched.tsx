import {useToday} from '@library/core/today';
import {usePagedRows} from '@library/shared/data';
import {useEffect, useEffectEvent, useState} from 'react';
import {RefreshList} from 'vantel';
import {Frame} from './Frame';
import {fetchFound, pagination} from './fetchFound';
import type {FoundRequest, SearchedParams} from './types';
import {useVersion} from './useVersion';

type Found = Awaited<ReturnType<typeof fetchFound>>;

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
  const [states, filter] = useState<unknown>();
  const {answer, paging} = usePagedRows<unknown, Found>({
    // At midnight some records are lost.
    trigger: [kind, searchValue, states, useToday()],
    refresh: useVersion(params.changes),
    skip: !!SearchedFilter && states === undefined,
    limit: pagination.limit,
    request(page) {
      const ask = (asked: FoundRequest) => onSearchedFetch({...asked, ...(kind && {kind})}, states ?? {});
      return fetchFound(ask, searchValue, page);
    },
  });
  const tell = useEffectEvent(() => onFound?.());
  useEffect(() => {
    if (answer?.data.length) tell();
  }, [answer]);

  return (
    <Frame
      routeName="Searched"
      accessibilityLabel="搜索"
      onBack={onBack}
      clearButtonMode="never"
      text={searchValue}
      onFocus={() => onRefill(searchValue)}
    >
      {SearchedFilter && <SearchedFilter onChanged={filter} />}
      {renderTips?.({searchValue, apiResponse: answer?.found ?? {}})}
      <RefreshList<unknown>
        paging={paging}
        renderItem={data => <>{renderSearchedItem({data, searchValue})}</>}
      />
    </Frame>
  );
}
