import {
  belowOf,
  channelMetricsApi,
  costDimensions,
  searchFilters,
  type SearchRow,
  searchTabs,
  SearchType,
} from '../../api';
import {TabBar} from '../../components/card/TabBar';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const {moneyOverRatio, ratio} = figureColumns<SearchRow>();
const overview = [
  moneyOverRatio(['搜索消耗/环比', 90], 'performanceCost', 'performanceCostQoq'),
  moneyOverRatio(['昨日消耗/环比', 90], 'yesPerformanceCost', 'yesPerformanceCostQoq'),
];
const analysis = [
  moneyOverRatio(['AD搜索消耗/环比', 130], 'adSearchCost', 'adSearchCostQoq'),
  moneyOverRatio(['AD搜索昨日消耗/环比', 130], 'adYesSearchCost', 'adYesSearchCostQoq'),
  moneyOverRatio(['Merrin搜索消耗/环比', 130], 'eshopSearchCost', 'eshopSearchCostQoq'),
  moneyOverRatio(['Merrin搜索昨日消耗/环比', 148], 'eshopYesSearchCost', 'eshopYesSearchCostQoq'),
  ratio(['搜索2.0渗透率', 90], 'ad2SearchCostRate'),
];

/** The costs of search advertising, by one dimension at a time. */
export const SearchCostDetail = detailPage({
  title: '搜索明细',
  code: 'search_cost_detail',
  readFilters: searchFilters,
  dimensions: costDimensions,
  dimensionLook: 'buttons',
  renderFilters: ({filters, change, place}) => (
    <TabBar
      data={searchTabs}
      value={filters.activeTab}
      onChange={activeTab => change({activeTab})}
      place={place}
    />
  ),
  request: channelMetricsApi.getSearchDetail,
  rows: ({detailVOList}) => detailVOList,
  nameOf: ({name}) => name,
  columns: ({question}) => (question.activeTab === SearchType.all ? overview : analysis),
  drill: (question, row) => belowOf(question, row),
});
