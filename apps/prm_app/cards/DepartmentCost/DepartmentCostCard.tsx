import {useStoredValues} from '@library/shared/data';
import {departmentApi} from '../../api/consumption';
import {readPeriod} from '../../api/options';
import {BenchmarkTrend} from '../../components/benchmark/BenchmarkChart';
import {costTerms} from '../../components/card/costTerms';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {TrendHead} from '../../components/card/TrendHead';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {DepartmentTable} from '../../components/tables/DepartmentTable';
import type {SupportedPerspective} from '../../components/widgets/PerspectiveSwitch';

const STORAGE_KEY = 'prm_app_DEPARTMENT_COST';
const card = {cardName: '部门趋势', cardCode: 'department_cost'};

const tips = [
  costTerms,
  {
    title: '功能',
    list: [
      '支持筛选本月/本季度/近7天/近30天/近90',
      '支持向上对标功能，可进行曲线图与表格模式切换',
      '曲线图中虚线代表非本人范围内数据，仅可作为趋势参考',
      '表格使用具体环比数值与向上部门环比值进行比较，可评估业绩波动的好坏程度',
    ],
  },
];

type Stored = {perspective: SupportedPerspective; highLevelComparison: boolean};

const defaults: Stored = {perspective: 'chart', highLevelComparison: false};

/** How a department's costs go up and down, beside those of the one above it, or team by team. */
export function DepartmentCostCard({departmentList}: ChannelCardProps) {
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
      {(filters, scope) => {
        if (!values) return null;
        const isTable = values.perspective === 'table';
        const query = {...scope, ...filters};
        return (
          <>
            <TrendHead
              value={isTable ? 'table' : 'chart'}
              onChange={perspective => void change({perspective})}
              place={card}
            />
            {isTable ? (
              <DepartmentTable api={departmentApi.getDepartmentPerformanceTable} query={query} />
            ) : (
              <BenchmarkTrend
                api={departmentApi.getDepartmentPerformance}
                comparisonApi={departmentApi.getDepartmentPerformanceComparison}
                fields={query}
                departmentList={departmentList}
                levels={{highLevel: values.highLevelComparison}}
                onLevels={({highLevel = false}) => void change({highLevelComparison: highLevel})}
                place={card}
              />
            )}
          </>
        );
      }}
    </CostCardFrame>
  );
}
