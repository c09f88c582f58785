import {defaultTrendData, TrendChart, type TrendData} from '@library/shared/charts/TrendChart';
import {LoadState} from '@library/shared/ui';
import {bizAnalysisApi} from '../../api/operations';
import {withoutNulls} from '../../home/withoutNulls';
import {FORMAT_TYPE_ENUM, FORMAT_TYPE_MAP} from '../../kit';
import {type PerformanceOf, usePerformance} from '../AchievementBoard/useAchievement';

/** The formatter that the answer names for its values. */
function formatterOf({field_config}: TrendData) {
  const type = (field_config?.data?.format_type ?? FORMAT_TYPE_ENUM.number) as FORMAT_TYPE_ENUM;
  return (FORMAT_TYPE_MAP[type] ?? FORMAT_TYPE_MAP[FORMAT_TYPE_ENUM.number]).formatter;
}

/** The performance of each day, beside the period before. */
export function PerformanceTrend(performance: PerformanceOf) {
  const {isLoading, data, state} = usePerformance<TrendData>(performance, {
    api: bizAnalysisApi.getPerformanceTrend,
    defaultData: defaultTrendData,
    handleResponse: answer => ({...defaultTrendData, ...withoutNulls(answer)}),
  });
  return (
    <LoadState {...state} isSmall isLoading={false}>
      <TrendChart
        dataSource={data}
        loading={isLoading}
        analysisDimension="day"
        valueFormatter={formatterOf(data)}
      />
    </LoadState>
  );
}
