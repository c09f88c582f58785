/*
 * Shows complaint tickets by day under two tabs, as counts or as a finish rate. CostCardFrame
 * stores the period and the tab together and passes them to the function below, which picks the
 * chart. Each chart sends its own request, so the one that isn't shown doesn't ask.
 */
import {channelMetricsApi, type DateDimension, optionOr, type PeriodQuery, readPeriod} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {DetailButton} from '../../components/card/DetailButton';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, sharesByDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {settings} from '../../settings';

/**
 * The constant assertion keeps the values literal; without it Tab would widen to string, and a
 * mistyped tab would compile. Since readFilters checks the stored tab against this list, an
 * unknown one falls back to 'count'.
 */
const tabs = [
  {value: 'count', label: '工单量'},
  {value: 'finished', label: '完结率'},
] as const;
type Tab = (typeof tabs)[number]['value'];

const [color] = LESS_COLOR_LIST;

/**
 * The chart has one series, and the tab already names it, so the legend is off.
 */
function TicketCounts({query}: {query: PeriodQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getComplaintTicket, query);
  const series = data && [
    {key: 'count', name: '工单量', color, kind: 'bar' as const, values: byDay(data.list, 'ticketCnt')},
  ];
  return (
    <CardState {...state}>
      <DayChart hasLegend={false} unit="count" series={series} />
    </CardState>
  );
}

/**
 * The same layout as the counts, but the values go through sharesByDay and the axis is in percent:
 * a finishRate of 0.1 stands for 10%.
 */
function FinishRates({query}: {query: PeriodQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getTicketFinishRate, query);
  const series = data && [
    {key: 'finished', name: '完结率', color, values: sharesByDay(data.list, 'finishRate')},
  ];
  return (
    <CardState {...state}>
      <DayChart hasLegend={false} unit="percent" series={series} />
    </CardState>
  );
}

/** The number of customers' complaints, and the part that is settled. */
export const ComplaintTicketCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame<{dateDimension: DateDimension; activeTab: Tab}, Tab>
    name="客诉工单"
    code={settings.channelCards.complaintTicket}
    departmentList={departmentList}
    storageKey="prm_app_complaint_ticket"
    readFilters={stored => ({
      ...readPeriod(stored),
      activeTab: optionOr<Tab>(tabs, stored.activeTab, 'count'),
    })}
    tabs={{field: 'activeTab', data: tabs}}
    renderDetail={() => <DetailButton routeName="TicketList" params={{}} />}
  >
    {({activeTab, dateDimension}, scope) => {
      // The tab is left out on purpose: it chooses the request and is no part of it.
      const query = {...scope, dateDimension};
      // The charts are different components, so changing the tab unmounts one and mounts the
      // other.
      return activeTab === 'count' ? <TicketCounts query={query} /> : <FinishRates query={query} />;
    }}
  </CostCardFrame>
);
