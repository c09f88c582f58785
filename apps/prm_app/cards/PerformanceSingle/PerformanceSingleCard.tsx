import {FoldButton} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {channelMetricsApi, type PeriodQuery, readTaskPeriod, type SingleTrend, taskPeriods} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, sharesByDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {TaskProgressBlock} from '../../components/taskProgress/TaskProgressBlock';

const tips = [
  {
    list: [
      '业绩消耗：渠道单记业绩消耗',
      '年同比：去年同期消耗的同比',
      '业绩进度：累计消耗/本月或本季度任务值',
      '时间进度：累计天数/本月或本季度总天数',
    ],
  },
];

const seriesOf = ({singleDatePerformanceList: days}: SingleTrend): DaySeries[] => [
  {key: 'cost', name: '单记消耗', color: LESS_COLOR_LIST[0], values: byDay(days, 'performanceCost')},
  {
    key: 'molm',
    name: '单记消耗年同比',
    color: LESS_COLOR_LIST[1],
    isRight: true,
    values: sharesByDay(days, 'performanceCostMolm'),
  },
];

type BodyProps = {query: PeriodQuery; isFolded: boolean; onFold: (isFolded: boolean) => void};

function Body({query, isFolded, onFold}: BodyProps) {
  const {data: task, ...taskState} = useCardRequest(
    channelMetricsApi.getPerformanceSingleTaskProgress,
    query,
  );
  // Loaded while the chart is folded, too, so that it is there at once when it is opened.
  const {data: trend, ...trendState} = useCardRequest(channelMetricsApi.getPerformanceSingleTrend, query);
  return (
    <>
      <CardState {...taskState}>
        <TaskProgressBlock
          dateDimension={query.dateDimension}
          actualRatio={task?.targetPerformanceCostRate}
          actualCost={task?.performanceCost}
          targetCost={task?.performanceTask}
          momRatio={task?.performanceCostMom}
          molmRatio={task?.performanceCostMolm}
          molmLabel="年同比"
        />
      </CardState>
      <FoldButton
        style={styles.fold}
        isOpen={!isFolded}
        text={isFolded ? '展开趋势图' : '隐藏趋势图'}
        onPress={() => onFold(!isFolded)}
      />
      {!isFolded && (
        <CardState {...trendState}>
          <DayChart series={trend && seriesOf(trend)} height={200} />
        </CardState>
      )}
    </>
  );
}

/** The channel's progress towards the costs expected of its customers in this month or quarter. */
export const PerformanceSingleCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name="单记任务进度"
    code="performance_single"
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_performance_single"
    readFilters={(stored: {dateDimension?: unknown; foldChart?: unknown}) => ({
      ...readTaskPeriod(stored),
      foldChart: stored.foldChart === true,
    })}
    periods={taskPeriods}
  >
    {({foldChart, dateDimension}, scope, change) => (
      <Body
        query={{...scope, dateDimension}}
        isFolded={foldChart}
        onFold={isFolded => change({foldChart: isFolded})}
      />
    )}
  </CostCardFrame>
);

// A little closer to the figures that it belongs to.
const styles = StyleSheet.create({fold: {marginTop: -4}});
