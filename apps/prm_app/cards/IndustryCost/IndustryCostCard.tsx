import {useStoredValues} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import type {IndustryIds} from '../../api/industries';
import type {Scope} from '../../api/endpoints';
import {type DateDimension, readPeriod} from '../../api/options';
import {type StoredLevels, storedLevels} from '../../components/benchmark/storedLevels';
import {costTerms} from '../../components/card/costTerms';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {TrendHead} from '../../components/card/TrendHead';
import type {DeptPath} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import type {IndustryOption, IndustrySelection} from '../../components/industries/selection';
import {useIndustryOptions} from '../../components/industries/useIndustryOptions';
import type {SupportedPerspective} from '../../components/widgets/PerspectiveSwitch';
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

type View = StoredLevels & {perspective: SupportedPerspective};

const defaults: View = {perspective: 'chart', highLevelComparison: false, sameLevelComparison: false};

const TOP = 5;

const topIndustries = (stored: IndustrySelection, options: readonly IndustryOption[]): IndustrySelection =>
  stored.length > 0 ? stored : options.slice(0, TOP).map(({value, label, level}) => [{value, label, level}]);

/** None of them means all. */
function idsOf(selection: IndustrySelection): IndustryIds {
  const isSecond = viewOf(selection) === 'second';
  const ids = selection.flatMap(path => path[isSecond ? 1 : 0]?.value ?? []);
  return isSecond ? {secondIndustryIds: ids} : {firstIndustryIds: ids};
}

type BodyProps = {
  departmentList: DeptPath;
  scope: Scope;
  dateDimension: DateDimension;
  view: View;
  onView: (changes: Partial<View>) => void;
};

function Body({departmentList, scope, dateDimension, view, onView}: BodyProps) {
  const industries = useIndustryOptions({
    storageKey: STORAGE_KEY,
    departmentList,
    dateDimension,
    onSetDefault: topIndustries,
  });
  const {industryLoading, selectedIndustryList, onSelectedIndustryListChange} = industries;
  const query = {...scope, dateDimension};
  const ids = idsOf(selectedIndustryList);
  const isTable = view.perspective === 'table';
  return (
    <>
      <IndustryLevelSelector
        {...industries}
        value={selectedIndustryList}
        onChange={onSelectedIndustryListChange}
        place={card}
      />
      <TrendHead
        value={isTable ? 'table' : 'chart'}
        onChange={perspective => onView({perspective})}
        place={card}
      />
      <LoadState isLoading={industryLoading} style={styles.place}>
        {isTable ? (
          <IndustryCostTable query={{...query, ...ids}} />
        ) : (
          <IndustryTrendChart
            query={query}
            ids={ids}
            departmentList={departmentList}
            {...storedLevels(view, onView)}
            place={card}
          />
        )}
      </LoadState>
    </>
  );
}

/** What a department's customers spend in each industry, as lines, beside other departments, or beside the market. */
export function IndustryCostCard({departmentList}: ChannelCardProps) {
  // The frame keeps the period in the same record.
  const {values, change} = useStoredValues(STORAGE_KEY, defaults);
  return (
    <CostCardFrame
      name={card.cardName}
      code={card.cardCode}
      tips={tips}
      departmentList={departmentList}
      storageKey={STORAGE_KEY}
      readFilters={readPeriod}
    >
      {({dateDimension}, scope) =>
        values && (
          <Body
            departmentList={departmentList}
            scope={scope}
            dateDimension={dateDimension}
            view={values}
            onView={change}
          />
        )
      }
    </CostCardFrame>
  );
}

const styles = StyleSheet.create({place: {minHeight: 300}});
