import {type History, SearchView} from '@library/shared/search';
import type {ReactNode} from 'react';
import {colors} from 'vantel';
import type {Page, PageFields} from '../api';
import {CommonRefreshList} from './CommonRefreshList';

export type SearchWithHistoryProps<Row> = {
  placeholder?: string;
  history: History<string>;
  fetchList: (page: PageFields, keyword: string) => Promise<Page<Row>>;
  keyOf: (row: Row) => number | string;
  renderItem: (row: Row, fetchTime: number, keyword: string) => ReactNode;
  renderHeaderText?: (total: number) => string;
  /** A change loads the found rows again. */
  refresh?: unknown;
};

const removeIcon = {name: 'close-filled', size: 14, color: colors.grey_7} as const;
const binIcon = {name: 'trash', size: 18, color: colors.grey_7} as const;
const white = {backgroundColor: colors.white};
const found = (total: number) => `搜索结果为(${total}条)`;

/** A search with its former keywords and its results. */
export const SearchWithHistory = <Row,>({
  placeholder = '请输入',
  history,
  fetchList,
  keyOf,
  renderItem,
  renderHeaderText = found,
  refresh,
}: SearchWithHistoryProps<Row>) => (
  <SearchView
    placeholder={placeholder}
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
        renderItem={(row, fetchTime) => renderItem(row, fetchTime, keyword)}
        renderHeaderText={renderHeaderText}
      />
    )}
  </SearchView>
);
