import {useState} from 'react';
import type {SortedSearch} from '../../api/endpoints';

const sortTypes = {ascend: 'ASCEND', descend: 'DESCEND'} as const;

/** What is searched for and how it is sorted, as the back end takes it. It finds and sorts itself. */
export function useSortedSearch() {
  const [fields, setFields] = useState<SortedSearch>({});
  return {
    fields,
    sort: (key: string, order: keyof typeof sortTypes | '') =>
      setFields(({searchName}) => ({
        ...(searchName !== undefined && {searchName}),
        ...(order && {sortBy: key, sortType: sortTypes[order]}),
      })),
    search: (searchName: string) => setFields(old => ({...old, searchName})),
    /** The mark at the header that is sorted by. */
    orderOf: (key: string) => {
      if (fields.sortBy !== key) return '';
      return fields.sortType === 'ASCEND' ? 'ascend' : 'descend';
    },
  } as const;
}
export type SortedSearchState = ReturnType<typeof useSortedSearch>;
