import {Container} from '@library/components';
import {usePageNavigation} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {SearchView} from '@library/shared/search';
import {LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {agentSearchApis, type SearchAnswer} from '../../api/search';
import {settings} from '../../settings';
import {OpenedList} from './OpenedList';
import {SearchResultTabs, tabMap} from './SearchResultTabs';
import {TitleRow} from './TitleRow';

/** One search over the agency's customers, accounts and plans. */
export function SearchList() {
  const {navigatePrev} = usePageNavigation<'agent'>();
  const looks = useTheme(pageLooks);
  return (
    <Container style={looks.page} useSafeFooter={false}>
      <SearchView
        placeholder="搜索客户、账户、计划"
        cancelText="取消"
        onCancel={() => navigatePrev()}
        renderLanding={search => <OpenedList onSearch={search} />}
      >
        {keyword => <Results keyword={keyword} />}
      </SearchView>
    </Container>
  );
}

const nothing: SearchAnswer = {};

function Results({keyword}: {keyword: string}) {
  const looks = useTheme(pageLooks);
  const {data, state} = useRequest({
    request: () => call(agentSearchApis.search, {[settings.agencySearchField]: keyword}),
    defaultData: nothing,
    trigger: [keyword],
  });
  return (
    <View style={looks.results}>
      <View style={looks.title}>
        <TitleRow title="搜索结果" />
      </View>
      <LoadState
        {...state}
        isEmpty={tabMap.every(({list}) => !data[list]?.length)}
        loadingText="正在加载"
        retryText="刷新"
        style={state.isLoading && looks.loading}
      >
        <SearchResultTabs data={data} />
      </LoadState>
    </View>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {backgroundColor: theme.color_bg_white},
    results: {flex: 1, backgroundColor: theme.color_bg_base},
    loading: {backgroundColor: theme.color_bg_white},
    title: {paddingHorizontal: theme.padding_lg, backgroundColor: theme.color_bg_white},
  });
