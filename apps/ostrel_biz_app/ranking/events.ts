import {operation} from '@library/common/analytics';
import type {RankingMode, RankingTab} from './modes';

const RANKING = '数据看板详情页-Leader';

export const collectHeaderTabChange = operation(RANKING, '切换排名', 'FO0061901', (tab: RankingTab) => ({
  tab,
}));
export const collectSecondTabChange = operation(RANKING, '切换维度', 'FO0061902', (mode: RankingMode) => ({
  mode,
}));
export const collectLeaderClickBack = operation(RANKING, '返回', 'FO0061903');
export const collectLeaderClickSearch = operation(RANKING, '搜索', 'FO0061904');
export const collectLeaderClickChangeDepartment = operation(
  RANKING,
  '切换部门',
  'FO0061905',
  (label: string) => ({label}),
);
export const collectDataDescriptionPV = operation(RANKING, '查看数据说明', 'FO0061906');
export const collectLeaderClickSwitchMode = operation(
  RANKING,
  '切换展示模式',
  'FO0061907',
  (mode: RankingMode, view: string) => ({mode, view}),
);
export const collectLeaderClickCustomerDetail = operation(
  RANKING,
  '查看客户详情',
  'FO0061908',
  (name: string, view: string) => ({name, view}),
);

const SEARCH = '消耗查询页';

export const collectRankingSearch = operation(SEARCH, '搜索', 'FO0062901', (keyword: string) => ({keyword}));
