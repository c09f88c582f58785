import {useState} from 'react';
import {ShareCustomerList} from '../../components/customers/ShareCustomerList';
import {useCustomerChoice} from '../../components/customers/useCustomerChoice';
import {SearchHistoryList} from '../../components/search/SearchHistoryList';
import {createSearchHistory} from '../../components/search/searchHistory';
import {SearchFrame} from '../../components/search/SearchFrame';

/** Searches for the customer of a share by his name or number. */
export function CustomerSearch() {
  const [history] = useState(() => createSearchHistory('CustomerSearchHistoryKeys'));
  const [text, setText] = useState('');
  const [keyword, setKeyword] = useState('');
  // Returns past this page and the list that has opened it.
  const choose = useCustomerChoice(2);

  const change = (typed: string) => {
    setText(typed);
    if (typed === '') setKeyword('');
  };
  // A pasted number often has a blank at its end.
  const search = (typed: string) => {
    const sought = typed.trim();
    setText(sought);
    setKeyword(sought);
    if (sought !== '') void history.add(sought);
  };
  return (
    <SearchFrame
      routeName="CustomerSearch"
      placeholder="搜索我的客户"
      value={text}
      onChange={change}
      onSearch={search}
    >
      {keyword === '' ? (
        <SearchHistoryList lines={2} searchHistory={history} onSearchHistoryItemPress={search} />
      ) : (
        <ShareCustomerList keyword={keyword} onSelect={choose} />
      )}
    </SearchFrame>
  );
}
