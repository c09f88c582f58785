/*
 * Plays both steps of the search on 45 made-up stores. A search in the first step fills
 * `searched`, which puts the results in its place; leaving the results empties it again. Both
 * fetches go through `find`, so suggestions and results follow the same matching and paging.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {Text, View} from 'vantel';
import type {CaseProps} from '../../../../tools/gallery/case';
import {Searched, type SearchedParams, Searching, type SearchingParams} from '.';

type Store = {name: string; isOpen: boolean};
/**
 * Every other store is open, beginning with the first: 23 of the 45.
 */
const stores: readonly Store[] = Array.from({length: 45}, (_, at) => ({
  name: `街角便利${at + 1}`,
  isOpen: at % 2 === 0,
}));

/**
 * Pages count from 1. With an empty name and a size of 20, page 3 is `slice(40, 60)` and holds the
 * last five stores, while `total` is still 45, as it is counted before the cut.
 */
const find = (name: string, page: number, size: number, isOpen = false) => {
  const found = stores.filter(store => store.name.includes(name) && (store.isOpen || !isOpen));
  return {items: found.slice((page - 1) * size, page * size), total: found.length};
};

function OpenFilter({onChanged}: {onChanged: (states: {isOpen: boolean}) => void}) {
  const [isOpen, setOpen] = useState(false);
  const tell = useEffectEvent(onChanged);
  useEffect(() => tell({isOpen}), [isOpen]);
  return <Text onPress={() => setOpen(!isOpen)}>{isOpen ? '营业中' : '全部门店'}</Text>;
}

const params: SearchingParams = {
  storageKey: 'gallery-stores',
  searchingItemKeyField: 'name',
  searchingItemLabelField: 'name',
  onSearchingFetch: async ({searchValue, pageNumber, pageSize}) => find(searchValue, pageNumber, pageSize),
  onSearchedFetch: async ({searchValue, pageNumber, pageSize}, {isOpen}) =>
    find(searchValue, pageNumber, pageSize, isOpen),
  renderSearchedItem: ({data}) => <Text style={{padding: 12}}>{data.name}</Text>,
  SearchedFilter: OpenFilter,
  // Draws nothing until the total is known.
  renderTips: ({apiResponse: {total}}) => total !== undefined && <Text>{`共 ${total} 家`}</Text>,
};

export function stepByStep({log}: CaseProps) {
  const [searched, setSearched] = useState<SearchedParams>();
  const [refillValue, setRefill] = useState('');
  return (
    <View style={{height: 480}}>
      {searched ? (
        <Searched
          params={{...searched, onFound: () => log('onFound')}}
          onBack={() => setSearched(undefined)}
          onRefill={keyword => {
            // `Searching` reads `refillValue` as its first state when it mounts, so the keyword
            // has to be set together with the switch back.
            setRefill(keyword);
            setSearched(undefined);
          }}
        />
      ) : (
        <Searching
          params={params}
          refillValue={refillValue}
          onBack={() => log('onBack')}
          onSearched={setSearched}
        />
      )}
    </View>
  );
}
