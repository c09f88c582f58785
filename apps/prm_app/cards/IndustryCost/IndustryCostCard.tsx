import type {IndustryIds, PeriodQuery} from '../../api';
import {ComparedCostFrame, type CostView} from '../../components/benchmark/ComparedCostFrame';
import {CardLoadState} from '../../components/card/CardLoadState';
import {costTerms} from '../../components/card/costTerms';
import type {DeptPath} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import type {IndustryOption, IndustrySelection} from '../../components/industries/selection';
import {useIndustryOptions} from '../../components/industries/useIndustryOptions';
import {IndustryCostTable} from './IndustryCostTable';
import {IndustryLevelSelector} from './IndustryLevelSelector';
import {IndustryTrendChart} from './IndustryTrendChart';
import {viewOf} from './industryTree';

const STORAGE_KEY = 'prm_app_INDUSTRY_COST';
const card = {cardName: '行业趋势', cardCode: 'industry_cost'};

const tips = [
  costTerms,
  {
    title: '功能',
    list: [
      '支持筛选本月/本季度/近7天/近30天/近90',
      '默认显示消耗Top5一级行业消耗趋势，支持下钻至二级行业，可自动带入上次筛选行业',
      '支持向上和同级对标功能，可进行曲线图与图表模式切换',
      '曲线图仅支持某一行业的对标，虚线代表非本人范围内数据，仅可作为趋势参考',
      '图表仅支持向上对标，使用具体环比数值与向上部门环比值进行比较，可评估业绩波动的好坏程度',
    ],
  },
];

const TOP = 5;

const topIndustries = (stored: IndustrySelection, options: readonly IndustryOption[]): IndustrySelection =>
  stored.length > 0 ? stored : options.slice(0, TOP).map(({value, label, level}) => [{value, label, level}]);

/** An empty selection means all industries. */
function idsOf(selection: IndustrySelection): IndustryIds {
  const isSecond = viewOf(selection) === 'second';
  const ids = selection.flatMap(path => path[isSecond ? 1 : 0]?.value ?? []);
  return isSecond ? {secondIndustryIds: ids} : {firstIndustryIds: ids};
}

type CostsProps = {departmentList: DeptPath; query: PeriodQuery; view: CostView};

function Costs({departmentList, query, view: {isTable, head, compared}}: CostsProps) {
  const industries = useIndustryOptions({
    storageKey: STORAGE_KEY,
    departmentList,
    dateDimension: query.dateDimension,
    onSetDefault: topIndustries,
  });
  const {industryLoading, industryFailed, selectedIndustryList, onSelectedIndustryListChange} = industries;
  // Without the list of industries there would be no names for the curves, unless the user has chosen some.
  const lacksIndustries = industryFailed && selectedIndustryList.length === 0;
  // If none is chosen, all industries of the first level are shown.
  const known = [...selectedIndustryList.flatMap(path => path.at(-1) ?? []), ...industries.industryOptions];
  const ids = industryLoading ? undefined : idsOf(selectedIndustryList);
  return (
    <>
      <IndustryLevelSelector
        {...industries}
        value={selectedIndustryList}
        onChange={onSelectedIndustryListChange}
        place={card}
      />
      {head}
      {lacksIndustries ? (
        <CardLoadState hasFailed onRetry={() => void industries.updateIndustryOptions()} />
      ) : isTable ? (
        <IndustryCostTable query={ids && {...query, ...ids}} />
      ) : (
        <IndustryTrendChart {...compared} query={query} ids={ids} known={known} />
      )}
    </>
  );
}

/**
 * The costs of a department's customers by industry: as lines, beside other departments, or in a table beside the
 * market.
 */
export const IndustryCostCard = ({departmentList}: ChannelCardProps) => (
  <ComparedCostFrame place={card} tips={tips} departmentList={departmentList} storageKey={STORAGE_KEY}>
    {(query, view) => <Costs departmentList={departmentList} query={query} view={view} />}
  </ComparedCostFrame>
);
