import {useRequest} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {learningEvents} from '../../analytics/events';
import {SearchHistoryList} from '../../components/search/SearchHistoryList';
import {useSearchHistory} from '../../components/search/searchHistory';
import {SearchFrame} from '../../components/search/SearchFrame';
import {findGroups, type ResultGroup} from './findGroups';
import {SearchResultGroups} from './SearchResultGroups';

type Search = {readonly keyword: string; readonly times: number};

const noGroups: readonly ResultGroup[] = [];

/** Searches the library: at first it shows the earlier searches, then the results of each menu. */
export function ContentSearch() {
  const history = useSearchHistory();
  const [text, setText] = useState('');
  /** `undefined` before the first search, and after the cross. */
  const [search, setSearch] = useState<Search>();
  const {data, state} = useRequest({
    request: signal => findGroups(search?.keyword ?? '', signal),
    defaultData: noGroups,
    trigger: [search],
    skip: !search,
  });

  const find = (typed: string) => {
    const keyword = typed.trim();
    if (keyword === '') return setText('');
    setText(typed);
    learningEvents.collectSearchKeywordClick({currentName: 'ContentSearch', keyword});
    void history.add(keyword);
    return setSearch({keyword, times: (search?.times ?? 0) + 1});
  };
  return (
    <SearchFrame
      routeName="ContentSearch"
      value={text}
      onChange={setText}
      onSearch={find}
      onCancel={() => setSearch(undefined)}
    >
      {search ? (
        <LoadState
          {...state}
          loadingText="正在加载..."
          failedText="获取数据失败"
          retryText="刷新"
          isEmpty={data.length === 0}
          style={styles.state}
        >
          <SearchResultGroups searchResult={data} searchText={text} />
        </LoadState>
      ) : (
        <SearchHistoryList lines={2} searchHistory={history} onSearchHistoryItemPress={find} />
      )}
    </SearchFrame>
  );
}

const styles = StyleSheet.create({state: {flex: 1}});
