import {useState} from 'react';
import type {SortedSearch} from '../../api/endpoints';
import type {SortOrder} from './CostTable';
import {orderOf, sortOf} from './useSortedRequest';

/** What is searched for and how it is sorted, as the back end takes it. */
export function useSortedSearch() {
  const [fields, setFields] = useState<SortedSearch>({});
  return {
    fields,
    sorting: {
      by: fields.sortBy,
      order: orderOf(fields),
      onSort: (key: string, order: SortOrder) =>
        setFields(({searchName}) => ({...(searchName !== undefined && {searchName}), ...sortOf(key, order)})),
    },
    search: (searchName: string) => setFields(old => ({...old, searchName})),
  };
}
export type SortedSearchState = ReturnType<typeof useSortedSearch>;
