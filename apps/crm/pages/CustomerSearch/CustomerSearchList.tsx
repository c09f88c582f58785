import {useEffect, useState} from 'react';
import type {CustomerQuery} from '../../api/customers';
import {CustomerRows} from '../../components/customers/CustomerRows';
import {useCustomerRows} from '../../components/customers/useCustomerRows';
import {CustomerSearchHistory} from './CustomerSearchHistory';
import {searchHistory} from './searchHistory';

const queryOf = (keyword: string): Partial<CustomerQuery> =>
  /^\d+$/.test(keyword) ? {customer_id: keyword} : {customer_name: keyword};

const FoundCustomers = ({keyword}: {keyword: string}) => (
  <CustomerRows paging={useCustomerRows(keyword, queryOf).paging} />
);

export type CustomerSearchListProps = {
  /** The submitted text. While it is empty, the former searches are shown. */
  searchText?: string;
  /** Counts the submits, so that the same text can be searched for again. */
  searches?: number;
  /** Searches for a text as if the user had typed it. */
  handleSearch?: (text: string) => void;
  /** Whether the tab with this list is open. Until then it doesn't search. */
  isActive?: boolean;
};

/** The user's customers with a matching name or number. */
export function CustomerSearchList({
  searchText = '',
  searches = 0,
  handleSearch = () => {},
  isActive = true,
}: CustomerSearchListProps) {
  const [{keyword, times}, setSearch] = useState({keyword: '', times: searches});
  const submitted = searchText.trim();
  if (isActive && (submitted !== keyword || searches !== times)) {
    setSearch({keyword: submitted, times: searches});
  }
  useEffect(() => {
    if (keyword) void searchHistory.add(keyword);
  }, [keyword]);
  if (!keyword) return <CustomerSearchHistory onSearch={handleSearch} />;
  return <FoundCustomers key={times} keyword={keyword} />;
}
