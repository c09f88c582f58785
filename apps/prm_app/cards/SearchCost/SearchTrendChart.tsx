/*
 * Draws the search costs by day and, if the user wants it, dashed lines of other departments
 * beside them. The own costs and the comparison are two requests, merged into one list of series
 * once the own data is there. The parent keeps the switches: compare reports a change to it, and
 * the new values come back in compared. What is asked for may be less than what is switched on, as
 * some departments have nothing to be compared with.
 */
import {userInstance} from '@library/common/session';
import {StyleSheet} from 'react-native';
import {Switch, Text, type Theme, useTheme, View} from 'vantel';
import {searchApi} from '../../api/search';
import {CardState} from '../../components/card/CardState';
import {useCardRequest} from '../../components/card/useCardRequest';
import {buildBenchmarkSeries} from '../../components/charts/benchmark';
import {colorAt} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import type {DaySeries} from '../../components/charts/daySeries';
import {channelEvents} from '../../events';
import type {SearchPanelProps} from './SearchOverviewPanel';

type Compared = {highLevel: boolean; sameLevel: boolean};

/**
 * The order matters: where there are no neighbours, only the first one is shown.
 */
const switches = [
  {name: 'highLevel', label: '向上对标', event: 'highLevelComparsion'},
  {name: 'sameLevel', label: '同级对标', event: 'sameLevelComparsion'},
] as const;

/** Nothing stands above or beside them that they could be compared with. */
const WITHOUT_COMPARISON = ['120293', '230672'];
/**
 * Marks the user's own line, so that it can be told from the others after the series are built.
 */
const OWN = 'own';

type GetComparison = typeof searchApi.getSearchPerformanceComparison;
/**
 * With both switches off this resolves to undefined without a request, and the chart gets an empty
 * comparison. The hook can thus be called on every render, as React demands.
 */
const getComparison: GetComparison = async (fields, options) =>
  fields.highLevel || fields.sameLevel
    ? searchApi.getSearchPerformanceComparison(fields, options)
    : undefined;

export type SearchTrendChartProps = SearchPanelProps & {
  compared: Compared;
  onCompared: (changes: Partial<Compared>) => void;
};

/** The costs day by day, if wanted beside the course of those above and beside the chosen department. */
export function SearchTrendChart({card, query, departmentList, compared, onCompared}: SearchTrendChartProps) {
  const looks = useTheme(chartLooks);
  const last = departmentList.at(-1);
  // Values are compared as strings, so a number matches too. With an empty path the text is
  // 'undefined', which isn't in the list, and comparing stays possible.
  const canCompare = !WITHOUT_COMPARISON.includes(String(last?.value));
  const highLevel = canCompare && compared.highLevel;
  // Nobody stands beside a salesperson who sees only himself.
  const hasNeighbours = last !== undefined;
  // A switch that is on but doesn't apply here counts as off in the request, while the choice
  // itself is kept for other departments.
  const sameLevel = canCompare && hasNeighbours && compared.sameLevel;
  const own = useCardRequest(searchApi.getSearchPerformance, query);
  const others = useCardRequest(getComparison, {...query, highLevel, sameLevel});

  // The own line is named after the chosen department, or after the user if none is chosen.
  const name = last?.label ?? (userInstance.getUsingInfo() ?? userInstance.getInfo()).employeeName ?? '';
  // Stays undefined until the own data has come. A missing comparison is no obstacle: it counts as
  // an empty list.
  const series =
    own.data &&
    buildBenchmarkSeries({
      ownKey: OWN,
      own: own.data.performanceList ?? [],
      compared: others.data?.performanceList ?? [],
      highLevel,
      sameLevel,
    }).map((line, at): DaySeries => {
      const color = colorAt(at);
      // The own line keeps its style and gets a readable name; the others are named by their key
      // and drawn dashed.
      return line.key === OWN
        ? {...line, name, color}
        : {...line, name: line.key, color, isDashed: true, isSilent: true};
    });

  // Called by the label with the opposite of the current value and by the switch with its new one,
  // so both do the same.
  const compare = (level: keyof Compared, event: (typeof switches)[number]['event'], isOn: boolean) => {
    onCompared({[level]: isOn});
    channelEvents.reportClick(card, event, isOn ? '是' : '否');
  };
  // Repeats only what has failed. The card shows one error for both requests, but data that did
  // arrive needn't be loaded again.
  const reload = () => {
    if (own.hasFailed) own.reload();
    if (others.hasFailed) others.reload();
  };
  return (
    <>
      {canCompare && (
        <View style={looks.switches}>
          {(hasNeighbours ? switches : switches.slice(0, 1)).map(({name: level, label, event}) => (
            <View key={level} style={looks.choice}>
              <Text style={looks.label} onPress={() => compare(level, event, !compared[level])}>
                {label}
              </Text>
              <Switch size="md" value={compared[level]} onChange={isOn => compare(level, event, isOn)} />
            </View>
          ))}
        </View>
      )}
      <CardState
        loading={own.loading || others.loading}
        hasFailed={own.hasFailed || others.hasFailed}
        reload={reload}
      >
        <DayChart series={series} />
      </CardState>
    </>
  );
}

/**
 * The label has the same line height whether or not it wraps beside its switch, and the row keeps
 * 8 free above the chart.
 */
const chartLooks = (theme: Theme) =>
  StyleSheet.create({
    switches: {flexDirection: 'row', gap: 16, marginBottom: 8},
    choice: {flexDirection: 'row', alignItems: 'center', gap: 4},
    label: {fontSize: 12, lineHeight: 18, color: theme.grey_10},
  });
