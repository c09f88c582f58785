/*
 * Requests the costs by industry and shows their total as a number above a chart of daily lines.
 * One answer feeds both parts. The total is also a line of the chart, placed last, and it starts
 * hidden as soon as there is an industry beside it.
 */
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type CostFilters, type DrainageIndustries, type Scope} from '../../api';
import {CardState} from '../../components/card/CardState';
import {formatMoney} from '../../components/card/figures';
import {lightBox} from '../../components/card/lightBox';
import {useCardRequest} from '../../components/card/useCardRequest';
import {colorAt} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries} from '../../components/charts/daySeries';

/**
 * Serves as caption, line name and line key at once, and hiddenAtFirst refers to the line by it.
 */
const TOTAL = '总消耗';

/** A line for each industry, then their sum. */
function industryTrends({industryVOList, totalVO}: DrainageIndustries): DaySeries[] {
  // With no industries the total is the one line left, so the length is 1 and nothing is hidden at
  // first. With three, they take colours 0 to 2 and the total takes colour 3.
  const industries = industryVOList ?? [];
  return [
    ...industries.map(({firstIndustryId, firstIndustryName, dateVOList}, at) => ({
      key: String(firstIndustryId),
      name: firstIndustryName ?? '',
      color: colorAt(at),
      values: byDay(dateVOList, 'cost'),
    })),
    {key: TOTAL, name: TOTAL, color: colorAt(industries.length), values: byDay(totalVO?.dateVOList, 'cost')},
  ];
}

export function ECommerceIndustryTrend({query}: {query: Scope & CostFilters}) {
  const looks = useTheme(trendLooks);
  const {data, ...state} = useCardRequest(channelMetricsApi.getDrainageECommerceIndustry, query);
  // Before the answer arrives formatMoney gets undefined, so it must be able to write a missing
  // sum.
  const total = formatMoney(data?.totalVO?.totalCost);
  // Remains undefined without data, which the check in hiddenAtFirst allows for.
  const trends = data && industryTrends(data);
  return (
    <CardState {...state}>
      <View style={looks.sum}>
        <Text style={looks.small}>{TOTAL}</Text>
        <View style={looks.line}>
          <Text style={looks.amount}>{total.value}</Text>
          <Text style={looks.small}>{total.unit}</Text>
        </View>
      </View>
      {/* The sum is hidden at first: beside it the industries' lines would be flat. */}
      <DayChart series={trends} hiddenAtFirst={trends && trends.length > 1 ? [TOTAL] : []} />
    </CardState>
  );
}

const trendLooks = (theme: Theme) =>
  StyleSheet.create({
    sum: {
      padding: 12,
      gap: 4,
      ...lightBox,
    },
    line: {flexDirection: 'row', alignItems: 'baseline', gap: 4},
    amount: {fontSize: 24, lineHeight: 32, fontWeight: 'bold', color: theme.grey_11},
    small: {...fonts.h7, color: theme.grey_10},
  });
