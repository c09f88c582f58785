/*
 * Draws the daily costs of the selected industries as one line each or, while a comparison switch
 * is on, the costs of a single industry beside those of other departments. Two requests with the
 * same fields feed it: one brings the daily costs, the other a table whose sums are joined to them
 * by name. The joined list then serves the foldable list, the sum and the plain chart, so they
 * agree on names and order. A press in the list picks the industry to compare.
 */
import {FoldButton} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {
  channelMetricsApi,
  type IndustryIds,
  type IndustryPerformance,
  type IndustryRow,
  type PeriodQuery,
} from '../../api';
import {ComparedCurves} from '../../components/benchmark/BenchmarkChart';
import {BenchmarkSwitches, type BenchmarkSwitchesProps} from '../../components/benchmark/BenchmarkSwitches';
import {useBenchmark} from '../../components/benchmark/useBenchmark';
import {CardState, RetryLine} from '../../components/card/CardState';
import {useCardRequest} from '../../components/card/useCardRequest';
import {colorAt} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {costsOf} from '../../components/benchmark/benchmark';
import type {IndustryEntry} from '../../components/industries/selection';
import {idOf, IndustryList, IndustrySum, type ListedIndustry, nameOf} from './IndustryList';

/**
 * Shared by the plain and the compared chart, so that a switch between them keeps the height.
 */
const HEIGHT = 300;

type BenchmarkProps = BenchmarkSwitchesProps & {query: PeriodQuery; industry: IndustryPerformance};

/**
 * The id goes into the field of its own level, as the back end takes the two levels apart. A row
 * with a second-level id is asked for by that level, any other by the first.
 */
const idsOf = (industry: IndustryPerformance): IndustryIds => {
  const ids = [idOf(industry)];
  return industry.secondIndustryId ? {secondIndustryIds: ids} : {firstIndustryIds: ids};
};

/** The costs in one industry, beside those of other departments. */
function IndustryBenchmark({query, industry, ...compared}: BenchmarkProps) {
  // The costs of this industry are already there and are handed over as `own`. The fields narrow
  // the query to this one industry, however many are selected.
  const benchmark = useBenchmark({
    ...compared,
    api: channelMetricsApi.getIndustryPerformanceComparison,
    fields: {...query, ...idsOf(industry)},
    own: industry.performanceList ?? [],
  });
  return <ComparedCurves benchmark={benchmark} height={HEIGHT} />;
}

export type IndustryTrendChartProps = BenchmarkSwitchesProps & {
  query: PeriodQuery;
  /** `undefined` while the selection is loading. */
  ids: IndustryIds | undefined;
  /** Industries with their names, which the answer may lack. */
  known: readonly IndustryEntry[];
};

/** Adds the name of an industry if the answer has none. */
function withName(industry: IndustryPerformance, known: readonly IndustryEntry[]): IndustryPerformance {
  // A name of either level is enough. Otherwise an industry with id 12 and the known entry 12 '彩妆'
  // gets '彩妆' as its first-level name, whichever level it has; an id that isn't known gets `null`.
  if (industry.secondIndustryName || industry.firstIndustryName) return industry;
  const entry = known.find(({value}) => value === idOf(industry));
  return {...industry, firstIndustryName: entry?.label ?? null};
}

/** Adds the sums of an industry. The table's rows have no ids, and are found by name. */
function withSum(industry: IndustryPerformance, rows: readonly IndustryRow[]): ListedIndustry {
  // Both sides go through `nameOf`, so the industry must have its name by now. Without a matching
  // row the sums stay undefined, and of several rows with one name the first counts.
  const row = rows.find(one => nameOf(one) === nameOf(industry));
  return {...industry, performanceCost: row?.performanceCost, performanceRatio: row?.performanceRatio};
}

/** A line for each industry, or the line of one chosen industry beside those of other departments. */
export function IndustryTrendChart({query, ids, known, ...compared}: IndustryTrendChartProps) {
  const [isOpen, setOpen] = useState(true);
  // Holds the id and not the industry, so that the choice still fits after a new answer has
  // replaced the objects.
  const [chosen, setChosen] = useState<number>();
  // Stays undefined until the selection is there, so the query is never passed on without its ids.
  const fields = ids && {...query, ...ids};
  const {data, ...state} = useCardRequest(channelMetricsApi.getIndustryPerformance, fields);
  const {data: table, ...sums} = useCardRequest(channelMetricsApi.getIndustryPerformanceTable, fields);
  // `withName` has to run before `withSum`, which matches by name. A table that is late or has
  // failed counts as empty, so the lines can be drawn without the sums.
  const industries =
    data &&
    (data.performanceList ?? []).map(industry =>
      withSum(withName(industry, known), table?.performanceList ?? []),
    );
  const {highLevel, sameLevel = false} = compared.levels;
  // Falls back to the first industry if none was pressed or the chosen one is missing from the new
  // answer. With an empty answer it stays undefined, and the plain chart is drawn even though a
  // switch is on.
  const comparedIndustry =
    highLevel || sameLevel
      ? (industries?.find(industry => idOf(industry) === chosen) ?? industries?.[0])
      : undefined;
  // The outer state belongs to the daily costs, the inner one to the table. A failed table gets
  // its own retry line, and `hasFailed={false}` keeps the list in place without sums. When folded,
  // the list goes but the sum of the compared industry stays.
  return (
    <>
      <View style={styles.bar}>
        <BenchmarkSwitches {...compared} />
        <FoldButton
          isOpen={isOpen}
          text={isOpen ? '收起' : '展开'}
          style={styles.fold}
          onPress={() => setOpen(!isOpen)}
        />
      </View>
      <CardState {...state}>
        {industries && industries.length > 0 && (isOpen || comparedIndustry) && (
          <>
            <RetryLine {...sums} />
            <CardState {...sums} hasFailed={false}>
              {isOpen && (
                <IndustryList
                  industries={industries}
                  chosen={comparedIndustry}
                  onChosen={industry => setChosen(idOf(industry))}
                />
              )}
              {comparedIndustry && <IndustrySum industry={comparedIndustry} />}
            </CardState>
          </>
        )}
        {comparedIndustry ? (
          <IndustryBenchmark {...compared} query={query} industry={comparedIndustry} />
        ) : (
          <DayChart
            height={HEIGHT}
            series={industries?.map((industry, at) => ({
              key: String(idOf(industry)),
              name: nameOf(industry),
              color: colorAt(at),
              values: new Map(costsOf(industry.performanceList)),
            }))}
          />
        )}
      </CardState>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start'},
  fold: {marginLeft: 'auto', marginBottom: 8},
});
