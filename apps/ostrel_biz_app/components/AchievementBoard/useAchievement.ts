import {failureText} from '@library/shared/http';
import {useSelector} from 'react-redux';
import {Toast} from 'vantel';
import {bizAnalysisApi} from '../../api/operations';
import {type PerfCostProgress, type PerfCostProgressAnswer, PerfDateType} from '../../api/performance';
import {useBasicRequest} from '../../home/useBasicRequest';
import {useRetryOnTick} from '../../home/useRetryOnTick';
import type {BizState} from '../../store';
import {configFor} from '../../store/businessLines';
import {type ContextProps, isWithoutScope} from '../../store/context';
import {type DepartmentParams, scopeOf} from '../../store/departments';
import {achievementConfigs} from './cost';

/** A department stands before the salesperson who was chosen in it. */
export const performanceFields = ({departmentId, employeeId}: DepartmentParams, isDouble: boolean) => ({
  date_type: isDouble ? PerfDateType.twoMonths : PerfDateType.month,
  ...scopeOf(departmentId ? {departmentId} : {employeeId}),
});

export type Achievement = PerfCostProgress &
  Pick<PerfCostProgressAnswer, 'oppo_strategy_type' | 'bid_strategy_type'>;

/** How far whoever is chosen has come this month, or these two. Nothing when that isn't known. */
export function useAchievement(context: ContextProps, isDouble: boolean) {
  const day = useSelector(({DataBoard}: BizState) => DataBoard.refreshTag.achievement);
  const {record} = configFor(context.contextVal.businessLines, achievementConfigs);
  const request = useBasicRequest<Achievement | null, PerfCostProgressAnswer>({
    reqConfig: {
      api: bizAnalysisApi.getPerfCostProgress,
      params: performanceFields(context.contextVal, isDouble),
    },
    defaultData: null,
    contextVal: {loading: context.contextLoading},
    isWithoutScope: isWithoutScope(context),
    refresh: day,
    handleResponse: ({oppo_strategy_type = 1, bid_strategy_type = 1, ...records}) => ({
      ...records[record],
      oppo_strategy_type,
      bid_strategy_type,
    }),
    onError: error => Toast.error(failureText(error, '获取业绩进度失败')),
  });
  useRetryOnTick(request);
  return request;
}
