import {type ChartTouch, LineChart, topOf} from '@library/shared/charts';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {formatMoneyStr} from '../card/figures';

export type Trend = {
  key: string;
  name: string;
  color?: string | undefined;
  /** A day that isn't there has cost nothing. */
  costs: ReadonlyMap<string, number>;
};

export type TrendLinesProps = {
  /** Nothing before the answer is there. */
  trends: readonly Trend[] | undefined;
  /** Until the user shows them. */
  hiddenAtFirst?: readonly string[];
  height: number;
};

const OTHER_COLOR = '#96959D';
const TIP_WIDTH = 170;

/** Costs day by day, a line each; a press on a name hides its line or shows it again. */
export function TrendLines({trends, hiddenAtFirst = [], height}: TrendLinesProps) {
  const looks = useTheme(trendLooks);
  const [chosen, setChosen] = useState<Readonly<Record<string, boolean>>>({});
  const isShown = ({key}: Trend) => chosen[key] ?? !hiddenAtFirst.includes(key);

  const days = [...new Set(trends?.flatMap(({costs}) => [...costs.keys()]))].toSorted();
  const last = days.length - 1;
  if (!trends || last < 0)
    return (
      <View style={[looks.nothing, {height}]}>
        {trends && <LoadState isSmall isEmpty style={{height}} />}
      </View>
    );

  const shown = trends.filter(isShown);
  const lines = shown.map(({color = OTHER_COLOR, costs}) => ({
    color,
    values: days.map(day => costs.get(day) ?? 0),
  }));
  const labelAt = (at: number) => [at, days[at] ?? ''] as const;
  const renderTip = ({at, x, width}: ChartTouch) => {
    const day = days[at];
    if (day === undefined || shown.length === 0) return null;
    // Beside the finger, on the side that has room.
    const left = x > width / 2 ? x - TIP_WIDTH - 12 : x + 12;
    return (
      <View style={[looks.tip, {left}]}>
        <Text style={looks.faint}>{day}</Text>
        {shown.map(({key, name, color = OTHER_COLOR, costs}) => (
          <View key={key} style={looks.tipLine}>
            <View style={[looks.dot, {backgroundColor: color}]} />
            <Text style={looks.tipName} numberOfLines={1}>
              {name}
            </Text>
            <Text style={looks.value}>{formatMoneyStr(costs.get(day) ?? 0)}</Text>
          </View>
        ))}
      </View>
    );
  };
  return (
    <>
      <LineChart
        height={height}
        lines={lines}
        // A single day stands at the left.
        steps={Math.max(days.length, 2)}
        stepLabels={last > 0 ? [labelAt(0), labelAt(last)] : [labelAt(0)]}
        top={topOf(lines.flatMap(({values}) => values))}
        formatValue={formatMoneyStr}
        renderTip={renderTip}
      />
      <View style={looks.legend}>
        {trends.map(trend => {
          const isOn = isShown(trend);
          return (
            <Pressable
              key={trend.key}
              accessibilityRole="checkbox"
              aria-checked={isOn}
              hitSlop={4}
              style={[looks.item, !isOn && looks.off]}
              onPress={() => setChosen(old => ({...old, [trend.key]: !isOn}))}
            >
              <View style={[looks.dot, {backgroundColor: trend.color ?? OTHER_COLOR}]} />
              <Text style={looks.value}>{trend.name}</Text>
            </Pressable>
          );
        })}
      </View>
    </>
  );
}

const trendLooks = (theme: Theme) =>
  StyleSheet.create({
    nothing: {justifyContent: 'center'},
    legend: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 6, marginTop: 10},
    item: {flexDirection: 'row', alignItems: 'center', gap: 5},
    off: {opacity: 0.35},
    dot: {width: 8, height: 8, borderRadius: 4},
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
    tipLine: {flexDirection: 'row', alignItems: 'center', gap: 5},
    tipName: {flex: 1, fontSize: 12, lineHeight: 18, color: theme.grey_10},
    faint: {fontSize: 12, lineHeight: 18, color: theme.color_text_placeholder},
    value: {fontSize: 12, lineHeight: 18, color: theme.grey_11},
  });
