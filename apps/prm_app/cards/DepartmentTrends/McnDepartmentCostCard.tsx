/*
 * Sets up a TrendCard with a table and a chart line for each department's costs. Rows and lines
 * come from two API methods; both answers hold a list, and a missing list counts as empty. Rows
 * keep the order of the answer, as nothing sorts them here. A line's key is the department's id
 * and not its name, so two departments of one name stay two lines.
 */
import {useWindowDimensions} from 'react-native';
import {channelMetricsApi, type McnDepartment} from '../../api';
import {TrendCard} from '../../components/card/TrendCard';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {byDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {figureColumns, LEAST_NAME_WIDTH} from '../../components/tables/columns';

const {name, moneyOverRatio} = figureColumns<McnDepartment>();

/** The costs of ads with MCN institutions, for each department below the chosen one. */
export function McnDepartmentCostCard({departmentList}: ChannelCardProps) {
  // A window 700 wide leaves 400 for the names; on narrow ones LEAST_NAME_WIDTH takes over. The
  // columns are built inside the component because the first one needs this width.
  const nameWidth = Math.max(useWindowDimensions().width - 300, LEAST_NAME_WIDTH);
  return (
    <TrendCard
      name="MCN广告消耗部门趋势"
      code="mcn_department_cost"
      storageKey="prm_app_MCN_DEPARTMENT_COST"
      departmentList={departmentList}
      api={channelMetricsApi.getMcnPerformanceDepartment}
      columns={[
        name(['部门', nameWidth], 'departmentName'),
        moneyOverRatio(['累计消耗/环比', 90], 'performanceCost', 'performanceCostQoq'),
        moneyOverRatio(['昨日消耗/环比', 90], 'yesPerformanceCost', 'yesPerformanceCostQoq'),
      ]}
      rowsOf={({list}) => list ?? []}
      trendApi={channelMetricsApi.getMcnPerformanceDepartmentTrend}
      trendsOf={({list}) =>
        (list ?? []).map((department, at) => ({
          key: String(department.departmentId),
          name: department.name ?? '',
          color: LESS_COLOR_LIST[at],
          values: byDay(department.datePerformanceVOList, 'performanceCost'),
        }))
      }
      chartHeight={200}
      chart={{margins: [8, 60, 8, 80]}}
    />
  );
}
