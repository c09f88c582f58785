/*
 * Shows a card with daily costs as bars and their share of all costs as a line. CostCardFrame
 * reads the stored period and hands it on with the department's scope; the two are merged into one
 * query, which AdCostChart sends. The answer is turned into chart series only once it is there.
 */
import {type AdCosts, channelMetricsApi, type PeriodQuery, readPeriod} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {DetailButton} from '../../components/card/DetailButton';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, shareLine, sharesByDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';

const tips = [
  {
    list: [
      '数据源：Harrowin在投+有投放计划粒度宽表数据集，账户等于AD，广告类型等于竞价，标签等于自运营',
      '时间筛选：默认近7天，支持展示近30天和90天',
    ],
  },
];

/**
 * The first two colours of the list: reordering that list recolours this chart.
 */
const [costColor, rateColor] = LESS_COLOR_LIST;

/**
 * Both series read the same list of days, so an amount and its share belong to the same date.
 */
const seriesOf = ({performanceList: days}: AdCosts): DaySeries[] => [
  {key: 'cost', name: '2.0自运营消耗', color: costColor, kind: 'bar', values: byDay(days, 'selfOpCost')},
  shareLine('2.0自运营消耗渗透', rateColor, sharesByDay(days, 'selfOpCostRate')),
];

/**
 * Everything but the data goes to CardState, which stands around the chart. Until there is an
 * answer, series is undefined rather than an empty list.
 */
function AdCostChart({query}: {query: PeriodQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getAdvertising2Performance, query);
  return (
    <CardState {...state}>
      <DayChart series={data && seriesOf(data)} />
    </CardState>
  );
}

/** The costs of second-generation ads in accounts that agents run themselves, and their part of all costs there. */
export const AdCostCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name="投放2.0"
    code="ad_cost"
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_AD_COST"
    readFilters={readPeriod}
    renderDetail={params => <DetailButton routeName="AdCostDetail" params={params} />}
  >
    {(filters, scope) => <AdCostChart query={{...scope, ...filters}} />}
  </CostCardFrame>
);
