import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type PeriodQuery, readTaskPeriod, taskPeriods} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {DetailButton} from '../../components/card/DetailButton';
import {EmptyPicture} from '../../components/card/EmptyPicture';
import {lightBox} from '../../components/card/lightBox';
import {useCardRequest} from '../../components/card/useCardRequest';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {TaskProgressItem} from '../../components/taskProgress/TaskProgressItem';
import {taskPeriodOf} from '../../components/taskProgress/timeProgress';

function TavrinTasks({query}: {query: PeriodQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getTavrinPerformance, query);
  const tasks = data?.performanceVOList ?? [];
  return (
    <CardState {...state}>
      <View style={styles.tasks}>
        {data && tasks.length === 0 && (
          <View style={styles.nothing}>
            <EmptyPicture />
          </View>
        )}
        {tasks.map((task, at) => (
          <TaskProgressItem
            key={at}
            dateDimension={taskPeriodOf(query.dateDimension)}
            title={task.taskCategory}
            cost={task.performanceCost}
            target={task.targetPerformanceCost}
            ringRatio={task.performanceCostQoq}
            targetRatio={task.costProgressRate}
            style={styles.task}
          />
        ))}
      </View>
    </CardState>
  );
}

/** The department's progress towards the amounts that Tavrin's customers should sign and spend. */
export const TavrinProgressCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name="签单/消耗进度"
    code="tavrin_progress"
    departmentList={departmentList}
    storageKey="prm_app_tavrin_progress"
    readFilters={readTaskPeriod}
    periods={taskPeriods}
    renderDetail={params => params.dept && <DetailButton routeName="TavrinProgressDetail" params={params} />}
  >
    {(filters, scope) => <TavrinTasks query={{...scope, ...filters}} />}
  </CostCardFrame>
);

const styles = StyleSheet.create({
  tasks: {minHeight: 200, gap: 12},
  nothing: {height: 300},
  task: {padding: 12, ...lightBox},
});
