/*
 * Shows a department's costs as a chart or as a table inside a ComparedCostFrame. The frame calls
 * the child function with the query and the state of the view; the child puts the head on top and
 * mounts one of the two views below it. Both views get the same query, but each has its own API
 * method, and the chart has a further one for the comparison. levels stands after the spread of
 * compared and so replaces the levels in it, with highLevel as the one entry.
 */
import {channelMetricsApi} from '../../api';
import {BenchmarkTrend} from '../../components/benchmark/BenchmarkChart';
import {ComparedCostFrame} from '../../components/benchmark/ComparedCostFrame';
import {costTerms} from '../../components/card/costTerms';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {DepartmentTable} from '../../components/tables/DepartmentTable';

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

/** The trend of a department's costs beside that of the department above, or a table of its teams. */
export const DepartmentCostCard = ({departmentList}: ChannelCardProps) => (
  <ComparedCostFrame
    place={card}
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_DEPARTMENT_COST"
  >
    {(query, {isTable, head, compared}) => (
      <>
        {head}
        {isTable ? (
          <DepartmentTable api={channelMetricsApi.getDepartmentPerformanceTable} query={query} />
        ) : (
          <BenchmarkTrend
            {...compared}
            api={channelMetricsApi.getDepartmentPerformance}
            comparisonApi={channelMetricsApi.getDepartmentPerformanceComparison}
            fields={query}
            levels={{highLevel: compared.levels.highLevel}}
          />
        )}
      </>
    )}
  </ComparedCostFrame>
);
