/*
 * Draws a percentage line for each business line, with the sums above the chart when the answer
 * permits them. CostCardFrame supplies the filters and the scope, which are merged into one query
 * with the filters winning, and Body makes the request. BusinessLines and the chart then read the
 * same list, so cells and lines come in the same order.
 */
import {
  type BusinessLine,
  channelMetricsApi,
  type PeriodQuery,
  readRecentPeriod,
  recentPeriods,
} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {useCardRequest} from '../../components/card/useCardRequest';
import {colorAt} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {type DaySeries, sharesByDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {BusinessLines} from './BusinessLines';

const tips = [
  {list: ['数据源：代理商自运营业绩消耗表，不含扣罚', '时间筛选：默认近7天，支持展示近30天和90天']},
];

/**
 * A line for each business line, even if two have one name. Keys are names: a hidden line stays so for all departments.
 */
const penetrationTrends = (lines: readonly BusinessLine[]): DaySeries[] =>
  lines.map(({name, permeabilityList}, at) => {
    // Counts the earlier lines of the same name. Of three lines called AD, the keys become "AD",
    // "AD 2" and "AD 3", while the shown name stays AD for all three.
    const namesakes = lines.slice(0, at).filter(line => line.name === name).length;
    return {
      key: namesakes > 0 ? `${name} ${namesakes + 1}` : (name ?? ''),
      name: name ?? '',
      color: colorAt(at),
      values: sharesByDay(permeabilityList, 'costPermeability'),
    };
  });

function Body({query}: {query: PeriodQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getDirectDeptPerformance, query);
  // Stays undefined until there is an answer, but a null list in an answer becomes an empty one,
  // so the two cases remain distinct.
  const lines = data && (data.performanceList ?? []);
  // The sums need a truthy authPermeability, so an answer without that field hides them as well.
  // The chart does not depend on it.
  return (
    <CardState {...state}>
      {data?.authPermeability && lines && <BusinessLines lines={lines} />}
      <DayChart series={lines && penetrationTrends(lines)} unit="percent" margins={[20, 60, 8, 50]} />
    </CardState>
  );
}

/** The part of each business line in the customers' costs. */
export const DirectCustomerCostCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name="业务渗透比例"
    code="direct_customer_cost"
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_DIRECT_CUSTOMER_COST"
    readFilters={readRecentPeriod}
    periods={recentPeriods}
  >
    {(filters, scope) => <Body query={{...scope, ...filters}} />}
  </CostCardFrame>
);
