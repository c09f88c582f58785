import {useSettled} from '@library/shared/data';
import {useState} from 'react';
import type {Endpoint, SortedSearch} from '../../api';
import type {SortOrder} from './CostTable';
import {orderOf, type Sort, sortOf, useOrderedRequest} from './useSortedRequest';

const nameOnly = ({searchName}: SortedSearch) => searchName !== undefined && {searchName};
const wordOf = ({searchName}: SortedSearch) => nameOnly({searchName: searchName?.trim()});

/** The search text and the order of a table, as fields of a request. */
export function useSortedSearch() {
  const [fields, setFields] = useState<SortedSearch>({});
  const setSort = (sort: Sort) => setFields(old => ({...nameOnly(old), ...sort}));
  return {
    fields,
    setSort,
    sorting: {
      by: fields.sortBy,
      order: orderOf(fields),
      onSort: (key: string, order: SortOrder) => setSort(sortOf(key, order)),
    },
    search: (searchName: string) => setFields(old => ({...old, searchName})),
  };
}
export type SortedSearchState = ReturnType<typeof useSortedSearch>;

const TYPING_ENDS = 300;

/** The search text as a field of a request, once the user has stopped typing. */
export function useSettledName({fields}: Pick<SortedSearchState, 'fields'>) {
  const searchName = useSettled(fields.searchName?.trim(), TYPING_ENDS);
  return searchName === undefined ? {} : {searchName};
}

/** Loads rows that the back end searches and sorts. */
export function useSearchedRequest<Fields extends object, Data>(
  api: Endpoint<Fields & SortedSearch, Data>,
  fields: Fields | undefined,
  {fields: asked, setSort}: Pick<SortedSearchState, 'fields' | 'setSort'>,
) {
  const {searchName: _name, ...sort} = asked;
  return useOrderedRequest(api, fields && {...fields, ...wordOf(asked)}, sort, setSort);
}
