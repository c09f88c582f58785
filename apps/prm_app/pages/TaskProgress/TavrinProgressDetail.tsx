import {useRouteParams} from '@library/core/navigation';
import {channelMetricsApi, tavrinCategories, type TavrinRow} from '../../api';
import {figureColumns} from '../../components/tables/columns';
import {progressColumn} from '../../components/taskProgress/progressColumn';
import {NAME_WIDTH, TaskBreakdown} from './TaskBreakdown';

const {money} = figureColumns<TavrinRow>();

const PROGRESS_WIDTH = 110;
/** The text beside a track reaches into this column. */
const LEAST_COST_WIDTH = 100;

/** On narrow phones the names get less room, so that the figures fit. */
const nameWidthIn = (width: number) => Math.min(NAME_WIDTH, width - PROGRESS_WIDTH - LEAST_COST_WIDTH);

/** The progress of each department towards the amounts that Tavrin's customers should sign and spend. */
export const TavrinProgressDetail = () => (
  <TaskBreakdown
    page={{cardName: '签单/消耗进度详情', cardCode: 'tavrin_progress_detail'}}
    params={useRouteParams<'prm_app', 'TavrinProgressDetail'>()}
    reportsStay={false}
    tabs={tavrinCategories}
    field="taskCategory"
    firstTab="签单"
    table={{
      request: channelMetricsApi.getTavrinPerformanceDetail,
      rows: ({detailVOList}) => detailVOList,
      nameOf: ({name}) => name,
      nameWidth: ({width}) => nameWidthIn(width),
      columns: ({question: {dateDimension}, width}) => [
        progressColumn<TavrinRow>('costProgressRate', PROGRESS_WIDTH, dateDimension),
        money(['当前业绩', width - nameWidthIn(width) - PROGRESS_WIDTH], 'performanceCost'),
      ],
    }}
  />
);
