import {useStoredValues} from '@library/shared/data';
import {searchFilters, searchTabs, SearchType} from '../../api/search';
import {PeriodPicker, SelfOpSwitch} from '../../components/card/CostFilters';
import {DetailButton} from '../../components/card/DetailButton';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {TabBar} from '../../components/card/TabBar';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {SearchAnalysisChart} from './SearchAnalysisChart';
import {SearchOverviewPanel} from './SearchOverviewPanel';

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

/** What is spent on search advertising: its course and sum, or what it consists of. */
export function SearchCostCard({departmentList}: ChannelCardProps) {
  const {values, change} = useStoredValues('prm_app_SEARCH_COST', searchFilters({}));
  const filters = values && searchFilters(values);
  const query = filters && {
    ...formatDeptRequestParams(departmentList),
    dateDimension: filters.dateDimension,
    selfOp: filters.selfOp,
  };
  return (
    <HomeCardFrame
      name={card.cardName}
      code={card.cardCode}
      tips={tips}
      extra={
        filters && (
          <>
            <PeriodPicker
              value={filters.dateDimension}
              onChange={dateDimension => change({dateDimension})}
              place={card}
            />
            <DetailButton routeName="SearchCostDetail" params={{dept: departmentList.at(-1), ...filters}} />
          </>
        )
      }
    >
      {filters && query && (
        <>
          <SelfOpSwitch value={filters.selfOp} onChange={selfOp => change({selfOp})} place={card} />
          <TabBar
            data={searchTabs}
            value={filters.activeTab}
            onChange={activeTab => change({activeTab})}
            place={card}
          />
          {filters.activeTab === SearchType.all ? (
            <SearchOverviewPanel card={card} query={query} departmentList={departmentList} />
          ) : (
            <SearchAnalysisChart query={query} />
          )}
        </>
      )}
    </HomeCardFrame>
  );
}
