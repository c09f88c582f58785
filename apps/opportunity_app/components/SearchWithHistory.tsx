import {type History, SearchView} from '@library/shared/search';
import type {ReactNode} from 'react';
import {colors} from 'vantel';
import type {Page, PageFields} from '../api';
import {CommonRefreshList} from './CommonRefreshList';

export type SearchWithHistoryProps<Row> = {
  history: History<string>;
  fetchList: (page: PageFields, keyword: string) => Promise<Page<Row>>;
  keyOf: (row: Row) => number | string;
  renderItem: (row: Row, keyword: string) => ReactNode;
  /** A change loads the found rows again. */
  refresh?: unknown;
};

const removeIcon = {name: 'close-filled', size: 14, color: colors.grey_7} as const;
const binIcon = {name: 'trash', size: 18, color: colors.grey_7} as const;
const white = {backgroundColor: colors.white};
const found = (total: number) => `搜索结果为(${total}条)`;

/** A search with its former keywords and its results. */
export const SearchWithHistory = <Row,>({
  history,
  fetchList,
  keyOf,
  renderItem,
  refresh,
}: SearchWithHistoryProps<Row>) => (
  <SearchView
    placeholder="请输入"
    history={history}
    panel={{emptyText: '暂无搜索历史', removeIcon, binIcon}}
    headStyle={white}
  >
    {keyword => (
      <CommonRefreshList
        trigger={[keyword]}
        refresh={refresh}
        fetchList={page => fetchList(page, keyword)}
        keyOf={keyOf}
        renderItem={row => renderItem(row, keyword)}
        renderHeaderText={found}
      />
    )}
  </SearchView>
);
