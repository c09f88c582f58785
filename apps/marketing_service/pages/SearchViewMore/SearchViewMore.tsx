import {useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {learningEvents} from '../../analytics/events';
import {MaterialRefreshList} from '../../components/list/MaterialRefreshList';
import {useSearchHistory} from '../../components/search/searchHistory';
import {SearchFrame} from '../../components/search/SearchFrame';

/** All materials of one menu that a keyword finds. */
export function SearchViewMore() {
  const {searchType, searchText = '', code} = useRouteParams<'marketing_service', 'SearchViewMore'>();
  const history = useSearchHistory();
  const [text, setText] = useState(searchText);
  // Keyboards add a blank to a suggested word, which the first search has ignored, too.
  const [keyword, setKeyword] = useState(searchText.trim());

  const search = (typed: string) => {
    const sought = typed.trim();
    setKeyword(sought);
    if (sought === '') return;
    void history.add(sought);
    learningEvents.collectSearchKeywordClick({
      currentName: 'SearchViewMore',
      keyword: sought,
      menuCode: code,
      isSearchMorePage: true,
    });
  };
  return (
    <SearchFrame
      routeName="SearchViewMore"
      prefix={searchType}
      value={text}
      onChange={setText}
      onSearch={search}
    >
      <MaterialRefreshList menuCode={code} keyword={keyword} />
    </SearchFrame>
  );
}
