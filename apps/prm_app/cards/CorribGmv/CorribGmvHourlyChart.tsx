/*
 * Draws GMV by hour as a filled line with a tip at the touched hour. The list of hours gives the
 * values, the labels and the tip, so one index points to the same hour in all of them. Without
 * hours a placeholder takes the chart's place.
 */
import {type ChartTouch, LineChart, topOf} from '@library/shared/charts';
import {LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {CorribGmv} from '../../api/endpoints';
import {formatMoneyStr} from '../../components/card/figures';

const COLOR = '#51D5E6';
const HEIGHT = 200;
/**
 * Fixed, because the tip's position is worked out from it.
 */
const TIP_WIDTH = 120;

/** The GMV of each hour that is over. */
export function CorribGmvHourlyChart({data}: {data: CorribGmv | undefined}) {
  const looks = useTheme(chartLooks);
  const hours = data?.performanceList ?? [];
  const last = hours.length - 1;
  // Data without hours counts as empty; undefined data doesn't, as no answer is there yet. The
  // placeholder has the chart's height, so the layout doesn't jump.
  if (last < 0)
    return (
      <View style={looks.nothing}>
        <LoadState isSmall isEmpty={data !== undefined} style={looks.nothing} />
      </View>
    );

  const values = hours.map(({performanceCost}) => performanceCost);
  // Pairs a step with its text, for the first and the last hour.
  const labelAt = (at: number) => [at, hours[at]?.hour ?? ''] as const;
  const renderTip = ({at, x, width}: ChartTouch) => {
    const hour = hours[at];
    if (!hour) return null;
    // Centres the tip on the touch but keeps it inside the chart. At a width of 300, x = 150 gives
    // 90, x = 10 gives 0 instead of -50, and x = 290 gives 180 instead of 230.
    const left = Math.min(Math.max(x - TIP_WIDTH / 2, 0), width - TIP_WIDTH);
    return (
      <View style={[looks.tip, {left}]}>
        <Text style={looks.faint}>{hour.hour}</Text>
        <Text style={looks.value}>{`GMV ${formatMoneyStr(hour.performanceCost)}`}</Text>
      </View>
    );
  };
  return (
    <LineChart
      height={HEIGHT}
      lines={[{color: COLOR, values, isFilled: true}]}
      // A single hour stands at the left.
      steps={Math.max(hours.length, 2)}
      stepLabels={last > 0 ? [labelAt(0), labelAt(last)] : [labelAt(0)]}
      top={topOf(values)}
      formatValue={formatMoneyStr}
      renderTip={renderTip}
    />
  );
}

/**
 * The tip lies over the chart, so it lets touches through to the line below.
 */
const chartLooks = (theme: Theme) =>
  StyleSheet.create({
    nothing: {height: HEIGHT},
    tip: {
      position: 'absolute',
      top: 0,
      width: TIP_WIDTH,
      padding: 8,
      borderRadius: theme.border_radius_sm,
      backgroundColor: 'rgba(255, 255, 255, 0.95)',
      boxShadow: '0 2px 10px rgba(52, 51, 59, 0.16)',
      pointerEvents: 'none',
    },
    faint: {fontSize: 12, color: theme.color_text_placeholder},
    value: {fontSize: 12, color: theme.grey_11},
  });
