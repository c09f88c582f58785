/*
 * Shows agents or customers ranked by cost, for one business line at a time. AgentCostCard
 * restores the stored line and period and picks the date filter that fits the line; Body adds
 * department and industries to make the query; RankingPane chooses the side and passes the query
 * to RankedCompanies. Data flows down as props, and each choice goes back up into stored values.
 * Nothing below the frame is rendered until the stored values are read.
 */
import {useStoredValues} from '@library/shared/data';
import type {Option} from '@library/shared/pickers';
import {ModeSwitch} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {
  type DateDimension,
  type DateRangeValue,
  formatDateRangeParams,
  getDefaultDateRangeValue,
  type RankingQuery,
  readPeriod,
  seenByUser,
} from '../../api';
import {PeriodPicker} from '../../components/card/CostFilters';
import {HomeCardFrame} from '../../components/card/HomeCardFrame';
import {TabBar} from '../../components/card/TabBar';
import {type DeptPath, formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {IndustryPicker} from '../../components/industries/IndustryPicker';
import {formatIndustryParams} from '../../components/industries/selection';
import {useIndustryOptions} from '../../components/industries/useIndustryOptions';
import {type LineName, lines, type Side, sides} from '../../components/rankings/definitions';
import {RankedCompanies} from '../../components/rankings/RankedCompanies';
import {DateRangeFilter} from '../../components/widgets/DateRangeFilter';

/**
 * Used for the card's own filters and handed to the industry hook as well, so a new key would lose
 * both choices on users' devices.
 */
const STORAGE_KEY = 'prm_app_AGENT_COST';
const card = {cardName: '代理/客户趋势', cardCode: 'agent_cost'};

const tips = [
  {
    list: [
      '数据源：代理商自运营业绩消耗表，已剔除违规扣罚',
      '昨日环比：昨日业绩对比前日业绩增长率',
      '季度消耗占比：季度内代理消耗占名下代理总消耗的占比',
      '时间筛选：默认认近7天，支持展示近30天和90天',
      '单计：Corrib服务商在创意经营业务部内产生的消耗',
      '双计：Corrib服务商在创意经营业务部与一至六部的消耗总和',
    ],
  },
];

/**
 * Each option keeps the whole definition of its line, and the order of the definitions is the
 * order of the tabs.
 */
const lineOptions = (Object.keys(lines) as LineName[]).map(value => ({value, ...lines[value]}));
const sideOptions = (Object.keys(sides) as Side[]).map(value => ({value, label: sides[value].label}));

type Filters = {businessLine: string; dateDimension: DateDimension; dateRangeValue: DateRangeValue};

/**
 * The empty businessLine matches no tab, so a new user starts on the first line open to them. The
 * two periods are stored side by side because Corrib uses a date range and the other lines a
 * dateDimension.
 */
const defaults: Filters = {
  businessLine: '',
  dateDimension: 'THIS_MONTH',
  dateRangeValue: getDefaultDateRangeValue(),
};

/**
 * An undefined query means that the filters aren't ready yet, not that there is nothing to filter
 * by.
 */
type PaneProps = {line: LineName; date: DateRangeValue; query: RankingQuery | undefined};

/** Each business line remembers whether it lists agents or customers. */
function RankingPane({line, ...ranking}: PaneProps) {
  // The key contains the line, so choosing customers in one line leaves the others as they were.
  const {values, change} = useStoredValues(`prm_app_agent-cost-${line}`, {dimension: 'agent'});
  if (!values) return null;
  // A stored value is a plain string; whatever isn't 'customer' counts as 'agent'. The side is
  // also the key of RankedCompanies, so changing it starts a fresh list without the state of the
  // other.
  const side: Side = values.dimension === 'customer' ? 'customer' : 'agent';
  return (
    <>
      <ModeSwitch<Side> data={sideOptions} value={side} onChange={dimension => void change({dimension})} />
      <RankedCompanies key={side} line={line} side={side} place={card} {...ranking} />
    </>
  );
}

type BodyProps = {
  departmentList: DeptPath;
  visible: readonly Option<LineName>[];
  line: LineName | undefined;
  date: DateRangeValue;
  onLine: (line: LineName) => void;
};

function Body({departmentList, visible, line, date, onLine}: BodyProps) {
  // The industry options depend on the department and the period, so both go into the hook as well
  // as into the query below.
  const industries = useIndustryOptions({storageKey: STORAGE_KEY, departmentList, ...date});
  const {industryLoading, selectedIndustryList, onSelectedIndustryListChange} = industries;
  // Later spreads win where names clash: industries over date, date over department.
  const query = {
    ...formatDeptRequestParams(departmentList),
    ...date,
    ...formatIndustryParams(selectedIndustryList),
  };
  // While the industries load, the query is held back as undefined; otherwise the ranking would
  // ask once without them and again with them. Keying the pane by line remounts it, so nothing
  // typed or sorted in one line reaches the next. A user without a line sees the industry picker
  // alone.
  return (
    <View style={styles.body}>
      <IndustryPicker
        {...industries}
        industry={selectedIndustryList}
        onChange={onSelectedIndustryListChange}
        place={card}
      />
      {line && (
        <>
          <TabBar data={visible} value={line} onChange={onLine} place={card} />
          <RankingPane key={line} line={line} date={date} query={industryLoading ? undefined : query} />
        </>
      )}
    </View>
  );
}

/** The agents and customers of a department by their costs, in each business line that the user works in. */
export function AgentCostCard({departmentList}: ChannelCardProps) {
  // Each handler below passes change just the field it edits.
  const {values, change} = useStoredValues(STORAGE_KEY, defaults);
  // Worked out on each render, so the tabs follow the user's roles instead of what was stored.
  const visible = seenByUser(lineOptions);
  // The user may no longer have the role that the stored business line needs.
  const line = (visible.find(({value}) => value === values?.businessLine) ?? visible[0])?.value;
  const isCorrib = line === 'corrib';
  // Undefined until the stored values are read, which keeps Body and its requests from starting.
  // Afterwards it holds the fields of one kind of period, so switching to Corrib and back brings
  // back the earlier choice.
  const date = values && (isCorrib ? formatDateRangeParams(values.dateRangeValue) : readPeriod(values));
  return (
    <HomeCardFrame
      name={card.cardName}
      code={card.cardCode}
      tips={tips}
      extra={
        values &&
        (isCorrib ? (
          <DateRangeFilter
            value={values.dateRangeValue}
            onChange={dateRangeValue => void change({dateRangeValue})}
            place={card}
          />
        ) : (
          <PeriodPicker
            value={readPeriod(values).dateDimension}
            onChange={dateDimension => void change({dateDimension})}
            place={card}
          />
        ))
      }
    >
      {date && (
        <Body
          departmentList={departmentList}
          visible={visible}
          line={line}
          date={date}
          onLine={businessLine => void change({businessLine})}
        />
      )}
    </HomeCardFrame>
  );
}

const styles = StyleSheet.create({body: {gap: 12}});
