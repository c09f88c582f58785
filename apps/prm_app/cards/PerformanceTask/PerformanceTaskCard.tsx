import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {
  channelMetricsApi,
  type DateDimension,
  optionOr,
  readTaskPeriod,
  taskPeriods,
  type TaskQuery,
  type TaskTab,
  taskTabsOf,
} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {DetailButton} from '../../components/card/DetailButton';
import {useCardRequest} from '../../components/card/useCardRequest';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {TaskProgressBlock} from '../../components/taskProgress/TaskProgressBlock';
import {settings} from '../../settings';

type TaskFilters = {dateDimension: DateDimension; performanceTaskTab: TaskTab};

function TaskPanel({query}: {query: TaskQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getPerformanceTask, query);
  return (
    <CardState {...state}>
      <TaskProgressBlock
        dateDimension={query.dateDimension}
        actualRatio={data?.targetPerformanceCostRate}
        actualCost={data?.performanceCost}
        targetCost={data?.performanceTask}
        momRatio={data?.performanceCostMom}
        molmRatio={data?.performanceCostMolm}
      />
    </CardState>
  );
}

/** The progress of the task in each business line that the user looks after. */
export function PerformanceTaskCard({departmentList}: ChannelCardProps) {
  const [tabs] = useState(() => taskTabsOf());
  const first = tabs[0]?.value;
  return (
    <CostCardFrame<TaskFilters, TaskTab>
      name="任务进度"
      code={settings.channelCards.performanceTask}
      departmentList={departmentList}
      storageKey="prm_app_PERFORMANCE_TASK"
      readFilters={stored => ({
        ...readTaskPeriod(stored),
        performanceTaskTab: optionOr<TaskTab>(tabs, stored.performanceTaskTab, first ?? 'DEFAULT_TAB'),
      })}
      periods={taskPeriods}
      tabs={tabs.length > 1 ? {field: 'performanceTaskTab', data: tabs} : undefined}
      renderDetail={params => (
        <DetailButton routeName="PerformanceProgressDetail" params={{...params, TAB_OPTIONS: tabs}} />
      )}
    >
      {(filters, scope) =>
        first ? <TaskPanel query={{...scope, ...filters}} /> : <LoadState isSmall isEmpty />
      }
    </CostCardFrame>
  );
}
