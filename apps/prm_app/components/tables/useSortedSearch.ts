import {useState} from 'react';
import type {SortedSearch} from '../../api/endpoints';
import {orderOf} from './useSortedRequest';

const sortTypes = {ascend: 'ASCEND', descend: 'DESCEND'} as const;

/** What is searched for and how it is sorted, as the back end takes it. */
export function useSortedSearch() {
  const [fields, setFields] = useState<SortedSearch>({});
  return {
    fields,
    order: orderOf(fields),
    sort: (key: string, order: keyof typeof sortTypes | '') =>
      setFields(({searchName}) => ({
        ...(searchName !== undefined && {searchName}),
        ...(order && {sortBy: key, sortType: sortTypes[order]}),
      })),
    search: (searchName: string) => setFields(old => ({...old, searchName})),
  } as const;
}
export type SortedSearchState = ReturnType<typeof useSortedSearch>;
