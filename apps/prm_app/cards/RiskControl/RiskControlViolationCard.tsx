/*
 * Shows closed accounts by day, the agents behind them and the approval rates as three tabs of one
 * card. CostCardFrame gets readFilters and hands the filters, the scope and a change function to
 * its child, which passes them on to Body. Body sends all three requests whatever the tab is, and
 * the tab only decides what can be seen. A choice made in a switch goes up through onChoice and
 * returns as a new filter, which alters the query of the one request that uses it.
 */
import {ModeSwitch} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {
  type ApprovalRates,
  channelMetricsApi,
  type ClosureTrend,
  type DateDimension,
  gameIndustries,
  type GameIndustry,
  optionOr,
  type PeriodQuery,
  readPeriod,
} from '../../api';
import {ChartEnum} from '../../chartPage';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, sharesByDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {channelEvents} from '../../events';
import {BrokenAgents} from './BrokenAgents';

const card = {cardName: '风控违规', cardCode: 'risk_control_violation'};

const tips = [
  {
    list: [
      '数据源：账户封停数据-投后风控标准统计、账户初审任务粒度明细、计划初审任务粒度明细',
      '封停量：巡查封停账户数量',
      '审核通过率：广告计划审核通过率、广告账户审核通过率',
      '时间筛选：默认近7天，支持展示近30天和90天',
    ],
  },
];

const tabs = [
  {value: 'ACCOUNT_CLOSURE_TREND', label: '封停趋势'},
  {value: 'BROKEN_AGENT', label: '违规代理'},
  {value: 'APPROVAL_RATE', label: '审核通过率'},
] as const;
/**
 * Derived from the list, so a tab added there is at once a valid value here.
 */
type Tab = (typeof tabs)[number]['value'];

const closures = [
  {value: 'all', label: '全部'},
  {value: 'black', label: '黑五类封停'},
] as const;

/**
 * The filters that concern a single tab. They are kept apart from the period and the tab because
 * Body may change only these.
 */
type Choices = {gameIndustry: GameIndustry; blackClosureCnt: boolean};
type Filters = Choices & {dateDimension: DateDimension; activeTab: Tab};

/**
 * Stored values are of unknown type, so each is checked before use. Missing or unfit ones fall
 * back to the first tab, to all industries and to closures of every kind; blackClosureCnt must be
 * exactly true, so a stored 'true' or 1 counts as false.
 */
const readFilters = (stored: Partial<Record<keyof Filters, unknown>>): Filters => ({
  ...readPeriod(stored),
  activeTab: optionOr<Tab>(tabs, stored.activeTab, 'ACCOUNT_CLOSURE_TREND'),
  gameIndustry: optionOr<GameIndustry>(gameIndustries, stored.gameIndustry, 'ALL'),
  blackClosureCnt: stored.blackClosureCnt === true,
});

type BodyProps = {
  tab: Tab;
  query: PeriodQuery;
  choices: Choices;
  /**
   * Takes only the fields that change, such as {blackClosureCnt: true}.
   */
  onChoice: (changes: Partial<Choices>) => void;
};

/**
 * A single series, which is why its chart goes without a legend.
 */
const closureTrend = ({datePerformanceVOList}: ClosureTrend): DaySeries[] => [
  {
    key: 'trend',
    name: '数量',
    kind: 'area',
    color: LESS_COLOR_LIST[0],
    values: byDay(datePerformanceVOList, 'closureCnt'),
  },
];

/**
 * Accounts and ads come in two separate lists, each with its own name for the rate, and become two
 * lines in one chart.
 */
const approvalTrends = ({taskVOList, adVOList}: ApprovalRates): DaySeries[] => [
  {
    key: 'taskTrend',
    name: '账户审核',
    color: LESS_COLOR_LIST[0],
    values: sharesByDay(taskVOList, 'taskAuditPassRate'),
  },
  {
    key: 'adTrend',
    name: '计划审核',
    color: LESS_COLOR_LIST[1],
    values: sharesByDay(adVOList, 'adAuditPassRate'),
  },
];

/**
 * Mounts a chart when it is first shown. Later it is only hidden, at full width, so that its page isn't loaded anew.
 */
function ChartPlace({isShown, children}: {isShown: boolean; children: ReactNode}) {
  // Starts as true for the tab that is open at first, so its chart is there from the first render
  // on.
  const [isBuilt, setBuilt] = useState(isShown);
  // Setting state while rendering makes React render again at once, without a frame in which the
  // chart is missing. The check of isBuilt keeps this from going on endlessly, and as nothing sets
  // it back to false, the chart stays mounted.
  if (isShown && !isBuilt) setBuilt(true);
  if (!isBuilt) return null;
  return (
    <View aria-hidden={!isShown} style={!isShown && styles.hidden}>
      {children}
    </View>
  );
}

/** All three tabs load at once, so that there is no wait between them. */
function Body({tab, query, choices, onChoice}: BodyProps) {
  const {blackClosureCnt, gameIndustry} = choices;
  const trend = useCardRequest(channelMetricsApi.getPerformanceAccountClosureTrend, query);
  // Each choice is added only to the query that it concerns. Were blackClosureCnt part of the
  // shared query, a click on its switch would load the trend and the rates again too.
  const agents = useCardRequest(channelMetricsApi.getPerformanceBrokenAgent, {...query, blackClosureCnt});
  const rates = useCardRequest(channelMetricsApi.getPerformanceApprovalRate, {...query, gameIndustry});

  // The rows go to the table under another name, while the rest, such as loading and failure, is
  // spread into it unchanged.
  const {data: broken, ...brokenState} = agents;
  return (
    <>
      {tab === 'BROKEN_AGENT' && (
        <>
          <ModeSwitch<(typeof closures)[number]['value']>
            data={closures}
            value={blackClosureCnt ? 'black' : 'all'}
            onChange={(chosen, _at, {label}) => {
              // The switch works with 'all' and 'black', the filter with a boolean: 'black' is
              // stored as true and comes back as 'black' through the value above.
              onChoice({blackClosureCnt: chosen === 'black'});
              channelEvents.reportClick(card, 'blackClosureCnt', label);
            }}
          />
          <BrokenAgents {...brokenState} rows={broken?.companyVOList} place={card} />
        </>
      )}
      {tab === 'APPROVAL_RATE' && (
        <ModeSwitch<GameIndustry>
          data={gameIndustries}
          value={gameIndustry}
          onChange={(chosen, _at, {label}) => {
            // Changes the industry alone; the other choice and the period stay as they are.
            onChoice({gameIndustry: chosen});
            channelEvents.reportClick(card, 'industry', label);
          }}
        />
      )}
      <ChartPlace isShown={tab === 'ACCOUNT_CLOSURE_TREND'}>
        <CardState {...trend}>
          <DayChart
            height={200}
            hasLegend={false}
            chartType={ChartEnum.StandardLineChart}
            margins={[8, 60, 8, 30]}
            unit="count"
            series={trend.data && closureTrend(trend.data)}
          />
        </CardState>
      </ChartPlace>
      <ChartPlace isShown={tab === 'APPROVAL_RATE'}>
        <CardState {...rates}>
          <DayChart
            height={200}
            unit="percent"
            margins={[8, 60, 8, 50]}
            series={rates.data && approvalTrends(rates.data)}
          />
        </CardState>
      </ChartPlace>
    </>
  );
}

/** The accounts that the risk control has closed, by day and by agent, and the ads that it has approved. */
export const RiskControlViolationCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame<Filters, Tab>
    name={card.cardName}
    code={card.cardCode}
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_RISK_CONTROL_VIOLATION"
    readFilters={readFilters}
    tabs={{field: 'activeTab', data: tabs}}
  >
    {({dateDimension, activeTab, ...choices}, scope, change) => (
      <Body tab={activeTab} query={{...scope, dateDimension}} choices={choices} onChoice={change} />
    )}
  </CostCardFrame>
);

/**
 * Taken out of the flow and without height, a hidden chart leaves no gap above or below the one
 * that is shown.
 */
const styles = StyleSheet.create({
  hidden: {position: 'absolute', width: '100%', height: 0, overflow: 'hidden'},
});
