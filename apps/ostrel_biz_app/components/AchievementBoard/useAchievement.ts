import {type Operation, tellFailure} from '@library/shared/http';
import {bizAnalysisApi} from '../../api/operations';
import {
  type PerfCostProgress,
  type PerfCostProgressAnswer,
  PerfDateType,
  type PerfFields,
} from '../../api/performance';
import {type BasicRequest, useBasicRequest} from '../../home/useBasicRequest';
import {withoutNulls} from '../../home/withoutNulls';
import {configFor} from '../../store/businessLines';
import type {ContextProps} from '../../store/context';
import {scopeOf} from '../../store/departments';
import {achievementConfigs} from './cost';

/** The scope and the period of a performance: this month, or the two months to which it belongs. */
export type PerformanceOf = ContextProps & {isDouble: boolean};

type PerformanceRequest<Answer, Data> = Pick<
  BasicRequest<Answer, Data>,
  'defaultData' | 'handleResponse' | 'onError'
> & {api: Operation<PerfFields, Answer>};

/** Loads figures of the performance, which are new once a day. */
export function usePerformance<Data, Answer = Data>(
  {isDouble, ...context}: PerformanceOf,
  {api, ...request}: PerformanceRequest<Answer, Data>,
) {
  const {departmentId, employeeId} = context.contextVal;
  return useBasicRequest<Data, Answer>({
    ...request,
    reqConfig: {
      api,
      params: {
        date_type: isDouble ? PerfDateType.twoMonths : PerfDateType.month,
        // If a salesperson was chosen in a department, the department counts.
        ...scopeOf(departmentId ? {departmentId} : {employeeId}),
      },
    },
    context,
  });
}

export type Achievement = PerfCostProgress &
  Pick<PerfCostProgressAnswer, 'oppo_strategy_type' | 'bid_strategy_type'>;

/** The progress of the chosen department or salesperson in this month or these two; null if it couldn't be loaded. */
export function useAchievement(context: ContextProps, isDouble: boolean) {
  const {record} = configFor(context.contextVal.businessLines, achievementConfigs);
  return usePerformance<Achievement | null, PerfCostProgressAnswer>(
    {...context, isDouble},
    {
      api: bizAnalysisApi.getPerfCostProgress,
      defaultData: null,
      handleResponse(answer) {
        const {oppo_strategy_type = 1, bid_strategy_type = 1, ...records} = withoutNulls(answer);
        return {...records[record], oppo_strategy_type, bid_strategy_type};
      },
      onError: error => tellFailure(error, '获取业绩进度失败'),
    },
  );
}
