import {useRouteParams} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import {callForBody} from '@library/shared/http';
import {HistoryPanel} from '@library/shared/search';
import {SearchPage} from '@library/shared/search/SearchPage';
import {StyleSheet} from 'react-native';
import {RefreshList, type Theme, useTheme} from 'vantel';
import {useSearchContext} from '../../app/SearchContext';
import {useReportChanges} from '../../daily/changes';
import {useFollowChanges} from '../../projects/changes';

/** A search page: the page that opens it gives the request and draws the rows. */
export function CommonSearch() {
  const {searchKey, searchNoticeText} = useRouteParams<'ka', 'CommonSearch'>();
  const {searchInfo, addSearchHistoryKeys, delSearchHistoryKeys, clearSearchHistoryKeys} = useSearchContext();
  const words = searchInfo[searchKey]?.searchHistoryKeys ?? [];
  return (
    <SearchPage
      placeholder={searchNoticeText}
      onSearch={keyword => addSearchHistoryKeys?.(searchKey, keyword)}
      renderLanding={search => (
        <HistoryPanel
          items={words}
          textOf={word => word}
          onChosen={search}
          onRemove={word => delSearchHistoryKeys?.(searchKey, words.indexOf(word))}
          onClear={() => clearSearchHistoryKeys?.(searchKey)}
        />
      )}
    >
      {keyword => <Found keyword={keyword} />}
    </SearchPage>
  );
}

function Found({keyword}: {keyword: string}) {
  const looks = useTheme(foundLooks);
  const {searchKey, searchApi, searchRequest, onBeforeRequest, onRequestSuccess, refreshListProps} =
    useRouteParams<'ka', 'CommonSearch'>();
  const {searchInfo} = useSearchContext();
  const found = usePagedRows<any>({
    trigger: [keyword, searchInfo[searchKey]?.refreshTimestamp],
    refresh: `${useReportChanges()} ${useFollowChanges()}`,
    async request({page, limit, before}) {
      // A link can open the page, but has no functions to bring.
      if (typeof onBeforeRequest !== 'function') return {};
      const fields = onBeforeRequest({page, limit, keyword, prevDataSource: before});
      const answer = await (searchRequest
        ? searchRequest(fields)
        : searchApi && callForBody(searchApi, fields));
      const {items, total} = onRequestSuccess(answer);
      // `total` counts all rows in some answers, and those that are left in others: an empty page ends both.
      return {data: items, hasMore: items.length > 0 && total > items.length};
    },
  });
  return (
    <RefreshList
      renderItem={() => null}
      {...refreshListProps}
      paging={found.paging}
      containerStyle={looks.list}
      contentStyle={looks.content}
    />
  );
}

const foundLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {backgroundColor: theme.color_bg_base},
    content: {padding: theme.padding_md},
  });
