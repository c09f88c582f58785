/*
 * Chooses between two views of the search costs by the active tab. CostCardFrame keeps the filters
 * and the tab and hands them to the child function with the scope. The tab is split off there, and
 * scope and remaining filters are merged into one query, so a change of tab never becomes part of
 * a request.
 */
import {searchFilters, searchTabs, SearchType} from '../../api';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {DetailButton} from '../../components/card/DetailButton';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {SearchAnalysisChart} from './SearchAnalysisChart';
import {SearchOverviewPanel} from './SearchOverviewPanel';

/**
 * Besides naming the frame, this goes down to the overview panel as the place of its controls.
 */
const card = {cardName: '搜索', cardCode: 'search_cost'};

const tips = [
  {
    list: [
      '数据源：本地竞价广告-计划粒度数据集（对内）',
      'AD搜索：AD搜索省心投+AD搜索快升级+AD搜索纯快投+AD搜索纯手动直投',
      '搜索2.0渗透率：广告平台2.0搜索消耗/AD搜索总消耗',
      '时间筛选：默认近7天，支持展示近30天和90天',
    ],
  },
];

/** The costs of search advertising: their trend and sum, or their parts. */
export const SearchCostCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name={card.cardName}
    code={card.cardCode}
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_SEARCH_COST"
    readFilters={searchFilters}
    tabs={{field: 'activeTab', data: searchTabs}}
    renderDetail={params => <DetailButton routeName="SearchCostDetail" params={params} />}
  >
    {({activeTab, ...filters}, scope) =>
      activeTab === SearchType.all ? (
        <SearchOverviewPanel card={card} query={{...scope, ...filters}} departmentList={departmentList} />
      ) : (
        <SearchAnalysisChart query={{...scope, ...filters}} />
      )
    }
  </CostCardFrame>
);
