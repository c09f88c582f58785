import {PageLayout} from '@library/components/PageLayout';
import {useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {Placeholder} from '@norrvik-tesk/vantel';
import {channelMetricsApi, optionOr, type TaskRow, type TaskTab, taskTabsOf} from '../../api';
import {figureColumns} from '../../components/tables/columns';
import {progressColumn} from '../../components/taskProgress/progressColumn';
import {channelEvents} from '../../events';
import {TaskBreakdown} from './TaskBreakdown';

const page = {cardName: '任务进度明细', cardCode: 'performance_progress_detail'};

const {money, ratio} = figureColumns<TaskRow>();

/** The text beside a track reaches into the next column. */
const widths = {progress: 120, cost: 90, ratio: 67};
const FIGURES = widths.progress + widths.cost + widths.ratio;
/** The width of five characters. */
const LEAST_NAME = 74;

const costTitles: Readonly<Record<TaskTab, string>> = {
  DEFAULT_TAB: '当前业绩',
  CORRIB: '业绩消耗值',
  MCN: '收入GMV',
};

/** The progress of each department with the channel's tasks. */
export function PerformanceProgressDetail() {
  const params = useRouteParams<'prm_app', 'PerformanceProgressDetail'>();
  const [tabs] = useState(() => taskTabsOf(params.TAB_OPTIONS));
  const [first] = tabs;
  if (!first) {
    return (
      <PageLayout title={page.cardName}>
        <Placeholder type="empty" title="暂无数据" />
      </PageLayout>
    );
  }
  return (
    <TaskBreakdown
      page={page}
      params={params}
      tabs={tabs}
      field="performanceTaskTab"
      firstTab={optionOr<TaskTab>(tabs, params.performanceTaskTab, first.value)}
      onTab={label => channelEvents.reportClick(page, 'performanceTaskTab', label)}
      table={{
        request: channelMetricsApi.getPerformanceTaskDetail,
        rows: ({detailList}) => detailList,
        nameOf: ({departmentName}) => departmentName,
        // Narrow enough for all columns to fit on most phones.
        nameWidth: ({width}) => Math.max(LEAST_NAME, width - FIGURES),
        columns: ({question: {dateDimension, performanceTaskTab}}) => [
          progressColumn<TaskRow>('targetPerformanceCostRate', widths.progress, dateDimension),
          money([costTitles[performanceTaskTab], widths.cost], 'performanceCost'),
          ratio(['环比', widths.ratio], 'performanceCostMom'),
        ],
      }}
    />
  );
}
