import {
  businessLines,
  channelMetricsApi,
  type OwnCostDay,
  readSelfOperationFilters,
  recentPeriods,
  type Scope,
  type SelfOperationFilters,
} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, sharesByDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {settings} from '../../settings';

const bars = [
  ['selfPerformanceCost', '自运营业绩消耗'],
  ['inPerformanceCost', '收量业绩消耗'],
  ['outPerformanceCost', '走量业绩消耗'],
] as const;
const lines = [
  ['selfPerformanceCostRate', '自运营消耗占比'],
  ['inPerformanceCostRate', '收量消耗占比'],
] as const;

const seriesOf = (days: readonly OwnCostDay[] | null | undefined): DaySeries[] => [
  ...bars.map(([key, name], at): DaySeries => ({
    key,
    name,
    color: LESS_COLOR_LIST[at],
    kind: 'bar',
    values: byDay(days, key),
  })),
  ...lines.map(([key, name], at): DaySeries => ({
    key,
    name,
    color: LESS_COLOR_LIST[bars.length + at],
    isDashed: true,
    isRight: true,
    values: sharesByDay(days, key),
  })),
];

function OwnCostChart({fields}: {fields: Scope & SelfOperationFilters}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getPerformanceOwn, fields);
  return (
    <CardState {...state}>
      <DayChart isStacked series={data && seriesOf(data.performanceList)} />
    </CardState>
  );
}

/** The part of a business line's costs in accounts that agents run themselves, and the volume that comes or goes. */
export const SelfOperationCostCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name="自运营消耗"
    code={settings.channelCards.selfOperationCost}
    departmentList={departmentList}
    storageKey="prm_app_self_operation_cost"
    readFilters={readSelfOperationFilters}
    periods={recentPeriods}
    tabs={{field: 'bizLine', data: businessLines}}
  >
    {(filters, scope) => <OwnCostChart fields={{...scope, ...filters}} />}
  </CostCardFrame>
);
