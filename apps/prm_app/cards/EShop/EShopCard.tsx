import {
  channelMetricsApi,
  type CostFilters,
  type EShopPerformance,
  readCostFilters,
  type Scope,
} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {DetailButton} from '../../components/card/DetailButton';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';

const tips = [
  {list: ['数据源：代理商自运营业绩消耗表，不含扣罚', '时间筛选：默认近7天，支持展示近30天和90天']},
];

/** A line for each genre that has a name, coloured by its place in the list. */
export const genreTrends = ({list}: EShopPerformance): DaySeries[] =>
  (list ?? []).flatMap(({name, performanceList}, at) =>
    name
      ? {
          key: name,
          name,
          color: LESS_COLOR_LIST[at],
          values: byDay(performanceList, 'performanceCost'),
        }
      : [],
  );

function GenreChart({fields}: {fields: Scope & CostFilters}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getEShopPerformance, fields);
  return (
    <CardState {...state}>
      <DayChart series={data && genreTrends(data)} height={250} />
    </CardState>
  );
}

/** The costs of the customers' advertising in Merrin, day by day and by genre. */
export const EShopCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame<CostFilters>
    name="Merrin分体裁"
    code="eshop"
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_ESHOP"
    readFilters={stored => readCostFilters(stored, {dateDimension: 'LAST_7_DAYS', selfOp: 0})}
    renderDetail={params => <DetailButton routeName="EShopDetail" params={params} />}
  >
    {(filters, scope) => <GenreChart fields={{...scope, ...filters}} />}
  </CostCardFrame>
);
