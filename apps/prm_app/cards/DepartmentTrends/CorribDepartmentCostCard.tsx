/*
 * Shows a table row and a chart line for each department, for either settled or ordered amounts.
 * Each answer carries both kinds, so the switch asks for nothing new: it changes which entry of
 * sources is read, and the columns, the ranking and the lines follow from that entry. The choice
 * is kept with useStoredValues under the same key that TrendCard receives.
 */
import {useStoredValues} from '@library/shared/data';
import {ModeSwitch} from '@library/shared/ui';
import {useWindowDimensions} from 'react-native';
import {channelMetricsApi, type CorribDepartment} from '../../api';
import {TrendCard} from '../../components/card/TrendCard';
import {colorAt} from '../../components/charts/colors';
import {byDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {figureColumns, LEAST_NAME_WIDTH} from '../../components/tables/columns';
import {sortRows} from '../../components/tables/sortRows';
import {channelEvents} from '../../events';

const place = {cardName: '服务商订单部门趋势', cardCode: 'corrib_department_cost'};
const storageKey = 'prm_app_CORRIB_DEPARTMENT_COST';

type DataType = 'real' | 'order';
const dataTypes = [
  {value: 'real', label: '结算'},
  {value: 'order', label: '下单'},
] as const;
/**
 * total, agents and customers are base names to which columnsOf adds suffixes; days is read as it
 * stands.
 */
const sources = {
  real: {
    label: '结算',
    total: 'totalRealAmount',
    agents: 'realActiveCustomerNum',
    customers: 'realActiveAdvCustomerNum',
    days: 'realIncomeVOList',
  },
  order: {
    label: '下单',
    total: 'totalOrderAmount',
    agents: 'orderActiveCustomerNum',
    customers: 'orderActiveAdvCustomerNum',
    days: 'orderIncomeVOList',
  },
} as const;

const {name, plain, ratio, difference, moneyOverRatio, countOverRatio} = figureColumns<CorribDepartment>();

/**
 * Built anew for each kind, since titles and fields both depend on it. For 下单 the second column is
 * titled 累计下单金额/环比 and reads totalOrderAmount with totalOrderAmountQoq.
 */
const columnsOf = ({label, total, agents, customers}: (typeof sources)[DataType], nameWidth: number) => [
  name(['部门', nameWidth], 'departmentName'),
  moneyOverRatio([`累计${label}金额/环比`, 110], total, `${total}Qoq`),
  difference([`累计${label}指标差值`, 108], `${total}Diff`),
  ratio(['累计同比', 100], `${total}Yoy`),
  difference(['累计同比差值', 100], `${total}YearDiff`),
  countOverRatio(['活跃代理数/环比', 100], agents, `${agents}Qoq`),
  plain(['活跃代理数指标差值', 120], `${agents}Diff`),
  countOverRatio(['活跃客户数/环比', 100], customers, `${customers}Qoq`),
  plain(['活跃客户数指标差值', 120], `${customers}Diff`),
];

/** The amounts that service providers have settled or ordered, for each department below the chosen one. */
export function CorribDepartmentCostCard({departmentList}: ChannelCardProps) {
  // A window 900 wide leaves 570 for the names, if LEAST_NAME_WIDTH is not more. Without that
  // floor the width would turn negative on windows narrower than 330.
  const nameWidth = Math.max(useWindowDimensions().width - 330, LEAST_NAME_WIDTH);
  const {values, change} = useStoredValues<{dataType: DataType}>(storageKey, {dataType: 'order'});
  // Whatever is stored, or nothing yet, counts as "order" unless it is exactly "real", so the
  // lookup in sources cannot miss.
  const dataType = values?.dataType === 'real' ? 'real' : 'order';
  const source = sources[dataType];
  // The rows are sorted by the chosen total, but the lines keep the order of their own answer and
  // take their colours from it. A department's place in the table therefore need not match its
  // place in the chart.
  return (
    <TrendCard
      name={place.cardName}
      code={place.cardCode}
      storageKey={storageKey}
      departmentList={departmentList}
      hasFullScreen
      api={channelMetricsApi.getCorribPerformanceDepartment}
      columns={columnsOf(source, nameWidth)}
      rowsOf={({list}) => sortRows(list ?? [], {sortBy: source.total, sortType: 'DESCEND'})}
      trendApi={channelMetricsApi.getCorribPerformanceDepartmentTrend}
      trendsOf={({list}) =>
        (list ?? []).map((department, at) => ({
          key: String(department.departmentId),
          name: department.name ?? '',
          color: colorAt(at),
          values: byDay(department[source.days], 'amount'),
        }))
      }
      chartHeight={300}
      chart={{margins: [8, 60, 8, 80]}}
      choices={
        <ModeSwitch<DataType>
          data={dataTypes}
          value={dataType}
          onChange={(chosen, _at, {label}) => {
            // The write is not awaited, so the click is reported without waiting for the storage.
            void change({dataType: chosen});
            channelEvents.reportClick(place, 'dataType', label);
          }}
        />
      }
    />
  );
}
