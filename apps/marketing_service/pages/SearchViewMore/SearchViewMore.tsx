import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors} from 'vantel';
import {learningEvents} from '../../analytics/events';
import {MaterialRefreshList} from '../../components/list/MaterialRefreshList';
import {useSearchHistory} from '../../components/search/searchHistory';
import {SearchInputBar} from '../../components/search/SearchInputBar';

/** All that one menu has about a keyword. */
export function SearchViewMore() {
  const {searchType, searchText = '', code} = useRouteParams<'marketing_service', 'SearchViewMore'>();
  const {navigatePrev} = usePageNavigation<'marketing_service'>();
  const history = useSearchHistory();
  const [text, setText] = useState(searchText);
  const [keyword, setKeyword] = useState(searchText);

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
    <Container routeName="SearchViewMore" useSafeFooter={false} style={styles.page}>
      <SearchInputBar
        prefix={searchType}
        value={text}
        onChange={setText}
        onSearch={search}
        back={() => navigatePrev(-1)}
      />
      <MaterialRefreshList menuCode={code} keyword={keyword} />
    </Container>
  );
}

const styles = StyleSheet.create({page: {backgroundColor: colors.white}});
