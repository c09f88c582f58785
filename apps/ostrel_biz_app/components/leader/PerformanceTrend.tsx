import {defaultTrendData, TrendChart, type TrendData} from '@library/shared/charts/TrendChart';
import {LoadState} from '@library/shared/ui';
import {useSelector} from 'react-redux';
import {bizAnalysisApi} from '../../api/operations';
import {useBasicRequest} from '../../home/useBasicRequest';
import {useRetryOnTick} from '../../home/useRetryOnTick';
import {FORMAT_TYPE_ENUM, FORMAT_TYPE_MAP} from '../../kit';
import type {BizState} from '../../store';
import {type ContextProps, isWithoutScope} from '../../store/context';
import {performanceFields} from '../AchievementBoard/useAchievement';

/** As the back end wants the values to be written. */
function formatterOf({field_config}: TrendData) {
  const type = (field_config?.data?.format_type ?? FORMAT_TYPE_ENUM.number) as FORMAT_TYPE_ENUM;
  return (FORMAT_TYPE_MAP[type] ?? FORMAT_TYPE_MAP[FORMAT_TYPE_ENUM.number]).formatter;
}

/** What was reached on each day, beside the period before. */
export function PerformanceTrend({isDouble, ...context}: ContextProps & {isDouble: boolean}) {
  const day = useSelector(({DataBoard}: BizState) => DataBoard.refreshTag.achievement);
  const request = useBasicRequest<TrendData>({
    reqConfig: {
      api: bizAnalysisApi.getPerformanceTrend,
      params: performanceFields(context.contextVal, isDouble),
    },
    defaultData: defaultTrendData,
    contextVal: {loading: context.contextLoading},
    isWithoutScope: isWithoutScope(context),
    refresh: day,
  });
  useRetryOnTick(request);
  const {loading, data, error, reload} = request;
  return (
    <LoadState isSmall hasFailed={Boolean(error)} onRetry={() => void reload()}>
      <TrendChart
        dataSource={data}
        loading={loading}
        analysisDimension="day"
        valueFormatter={formatterOf(data)}
      />
    </LoadState>
  );
}
