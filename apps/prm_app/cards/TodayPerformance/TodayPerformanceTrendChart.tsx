import {type BusinessTrend, channelMetricsApi} from '../../api';
import {ChartEnum} from '../../chartPage';
import {CardState} from '../../components/card/CardState';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byHour, type DaySeries} from '../../components/charts/daySeries';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';

const seriesOf = ({bizLineId, bizLineName, performanceList}: BusinessTrend, at: number): DaySeries => ({
  key: String(bizLineId),
  name: bizLineName ?? '',
  color: LESS_COLOR_LIST[at],
  values: byHour(performanceList),
});

/** The costs of each business line by the hour, loaded for each department, but not when the card is refreshed. */
export function TodayPerformanceTrendChart({departmentList}: ChannelCardProps) {
  const {data, ...state} = useCardRequest(
    channelMetricsApi.getTodayPerformanceTrend,
    formatDeptRequestParams(departmentList),
  );
  return (
    <CardState {...state}>
      <DayChart
        height={200}
        chartType={ChartEnum.GeneralLightChart}
        series={data && (data.performanceTrendVOList ?? []).map(seriesOf)}
      />
    </CardState>
  );
}
