import {FoldButton} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type IndustryIds, type IndustryPerformance, type PeriodQuery} from '../../api';
import {ComparedCurves} from '../../components/benchmark/BenchmarkChart';
import {BenchmarkSwitches, type BenchmarkSwitchesProps} from '../../components/benchmark/BenchmarkSwitches';
import {useBenchmark} from '../../components/benchmark/useBenchmark';
import {CardState} from '../../components/card/CardState';
import {useCardRequest} from '../../components/card/useCardRequest';
import {colorAt} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {costsOf} from '../../components/benchmark/benchmark';
import type {IndustrySelection} from '../../components/industries/selection';
import {idOf, IndustryList, IndustrySum, nameOf} from './IndustryList';

const HEIGHT = 300;

type BenchmarkProps = BenchmarkSwitchesProps & {query: PeriodQuery; industry: IndustryPerformance};

/** The costs in one industry beside those of other departments. */
function IndustryBenchmark({query, industry, ...compared}: BenchmarkProps) {
  const benchmark = useBenchmark({
    ...compared,
    api: channelMetricsApi.getIndustryPerformanceComparison,
    fields: {...query, industryId: idOf(industry)},
    own: industry.performanceList ?? [],
  });
  return (
    <>
      <IndustrySum industry={industry} />
      <ComparedCurves benchmark={benchmark} height={HEIGHT} />
    </>
  );
}

export type IndustryTrendChartProps = BenchmarkSwitchesProps & {
  query: PeriodQuery;
  /** Nothing before they are settled. */
  ids: IndustryIds | undefined;
  selection: IndustrySelection;
};

/** The answer may leave it to whoever has chosen an industry to know what it is called. */
function withName(industry: IndustryPerformance, selection: IndustrySelection): IndustryPerformance {
  if (industry.secondIndustryName || industry.firstIndustryName) return industry;
  const chosen = selection.map(path => path.at(-1)).find(entry => entry?.value === idOf(industry));
  return {...industry, firstIndustryName: chosen?.label ?? null};
}

/** A line for each industry; or one industry, which the user chooses from the list, beside other departments. */
export function IndustryTrendChart({query, ids, selection, ...compared}: IndustryTrendChartProps) {
  const [isOpen, setOpen] = useState(true);
  const [chosen, setChosen] = useState<number>();
  const {data, ...state} = useCardRequest(
    channelMetricsApi.getIndustryPerformance,
    ids && {...query, ...ids},
  );
  const industries = data && (data.performanceList ?? []).map(industry => withName(industry, selection));
  const {highLevel, sameLevel = false} = compared.levels;
  const comparedIndustry =
    highLevel || sameLevel
      ? (industries?.find(industry => idOf(industry) === chosen) ?? industries?.[0])
      : undefined;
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
        {isOpen && industries && industries.length > 0 && (
          <IndustryList
            industries={industries}
            chosen={comparedIndustry}
            onChosen={industry => setChosen(idOf(industry))}
          />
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
