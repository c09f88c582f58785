import {operation} from '@library/common/analytics';
import type {SearchResultPressInfo} from '@library/shared/search';

const PAGE = '综合搜索页面';

type Listed = {searchText: string; total: number; list: string};

export const collectTabChange = operation(
  '综合搜索-tab切换',
  '切换搜索垂类',
  'FO0055002',
  ({from = '', to = ''}: {from?: string; to?: string}) => ({
    from: `来源tab「${from}」`,
    to: `当前tab「${to}」`,
  }),
);
export const collectSearchResultPress = operation(
  PAGE,
  '搜索结果点击',
  'FO0055003',
  ({searchText, name, index, channel, title, count = 0, id = ''}: SearchResultPressInfo) => ({
    searchText,
    name,
    index,
    channel,
    title,
    count,
    id,
  }),
);
export const collectSearchResult = operation(
  PAGE,
  '搜索结果',
  'FO0055901',
  (result: Listed & {channel: string}) => result,
);
export const collectHistoryResult = operation(
  PAGE,
  '最近搜索展示',
  'FO0055902',
  (searches: readonly {searchKey: string}[]) => ({list: searches.map(({searchKey}) => searchKey).join(', ')}),
);
export const collectHistoryItemClear = operation(PAGE, '清空最近搜索', 'FO0055903');
export const collectHistoryItemDelete = operation(PAGE, '删除最近搜索', 'FO0055904', (searchKey: string) => ({
  searchKey,
}));

const customer = (customerId: number) => ({customerId});
export const collectRecentCustomerExposure = operation(PAGE, '近期客户展示', 'FO0055905', customer);
export const collectRecentCustomerPress = operation(PAGE, '近期客户点击', 'FO0055906', customer);

const company = (companyName: string) => ({companyName});
export const collectUsualCompanyExposure = operation(PAGE, '常搜公司展示', 'FO0055907', company);
export const collectUsualCompanyPress = operation(PAGE, '常搜公司点击', 'FO0055908', company);

export const collectSearchSuggestResult = operation(
  PAGE,
  '搜索建议展示',
  'FO0055909',
  (result: Listed) => result,
);
export const collectSearchSuggestResultPress = operation(
  PAGE,
  '搜索建议点击',
  'FO0055910',
  (press: Listed & {suggest: string; index: number}) => press,
);
