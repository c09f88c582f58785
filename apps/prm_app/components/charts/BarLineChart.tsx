import {topOf} from '@library/shared/charts';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {type GestureResponderEvent, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';

export type ChartSeries = {
  name: string;
  color: string;
  /** One for each day. */
  values: readonly number[];
  format: (value: number) => string;
};

export type BarLineChartProps = {
  /** Nothing before the answer is there. */
  days: readonly string[] | undefined;
  /** Its amounts stand at the left, those of the line at the right. */
  bars: ChartSeries;
  line: ChartSeries;
  height: number;
};

const plot = {left: 50, right: 40, top: 10, bottom: 20};
const TIP_WIDTH = 170;

/** Two things of each day that can't be measured alike. A press on a day tells both, another one on it ends that. */
export function BarLineChart({days, bars, line, height}: BarLineChartProps) {
  const looks = useTheme(chartLooks);
  const [width, setWidth] = useState(0);
  const [touched, setTouched] = useState<number>();
  if (!days?.length)
    return (
      <View style={[looks.nothing, {height}]}>{days && <LoadState isSmall isEmpty style={{height}} />}</View>
    );

  const step = (width - plot.left - plot.right) / days.length;
  const base = height - plot.bottom;
  const middleOf = (at: number) => plot.left + (at + 0.5) * step;
  const tops = {bars: topOf(bars.values), line: topOf(line.values)};
  const yOf = (share: number) => base - share * (base - plot.top);
  const barWidth = Math.min(step * 0.6, 24);
  const touch = ({nativeEvent}: GestureResponderEvent) => {
    const at = Math.floor((nativeEvent.locationX - plot.left) / step);
    setTouched(old => (at === old || !days[at] ? undefined : at));
  };
  const points = line.values.map((value, at) => `${middleOf(at)} ${yOf(value / tops.line)}`);
  const series = [bars, line];
  return (
    <>
      <View
        // Not the view that stood here without days, which nobody measures.
        key="chart"
        style={[looks.chart, {height}]}
        onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onResponderRelease={touch}
      >
        {width > 0 && (
          <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
            {[0, 0.5, 1].map(share => (
              <Path
                key={share}
                d={`M${plot.left} ${yOf(share)}H${width - plot.right}`}
                stroke="#E5E3EC"
                strokeWidth={0.5}
                strokeDasharray="3 3"
              />
            ))}
            {bars.values.map((value, at) => (
              <Path
                key={days[at]}
                d={`M${middleOf(at) - barWidth / 2} ${base}V${yOf(value / tops.bars)}h${barWidth}V${base}Z`}
                fill={bars.color}
              />
            ))}
            <Path
              d={`M${points.join('L')}`}
              fill="none"
              stroke={line.color}
              strokeWidth={1.5}
              strokeDasharray="4 3"
            />
          </Svg>
        )}
        {[0, 0.5, 1].map(share => (
          <View key={share} style={[looks.amounts, {top: yOf(share) - 7}]}>
            <Text style={[looks.label, looks.left]}>{bars.format(tops.bars * share)}</Text>
            <Text style={looks.label}>{line.format(tops.line * share)}</Text>
          </View>
        ))}
        <View style={looks.days}>
          <Text style={looks.label}>{days[0]}</Text>
          {days.length > 1 && <Text style={looks.label}>{days.at(-1)}</Text>}
        </View>
        {touched !== undefined && days[touched] && (
          <View
            style={[
              looks.tip,
              {
                left:
                  middleOf(touched) > width / 2 ? middleOf(touched) - TIP_WIDTH - 12 : middleOf(touched) + 12,
              },
            ]}
          >
            <Text style={looks.label}>{days[touched]}</Text>
            {series.map(({name, values, format}) => (
              <Text key={name} style={looks.text}>{`${name} ${format(values[touched] ?? 0)}`}</Text>
            ))}
          </View>
        )}
      </View>
      <View style={looks.legend}>
        {series.map(({name, color}) => (
          <View key={name} style={looks.item}>
            <View style={[looks.dot, {backgroundColor: color}]} />
            <Text style={looks.text}>{name}</Text>
          </View>
        ))}
      </View>
    </>
  );
}

const chartLooks = (theme: Theme) =>
  StyleSheet.create({
    nothing: {justifyContent: 'center'},
    // A finger that goes up or down scrolls the page.
    chart: {touchAction: 'pan-y', userSelect: 'none'} as ViewStyle,
    amounts: {
      position: 'absolute',
      left: 0,
      right: 0,
      flexDirection: 'row',
      justifyContent: 'space-between',
      pointerEvents: 'none',
    },
    left: {width: plot.left - 6, textAlign: 'right'},
    days: {
      position: 'absolute',
      left: plot.left,
      right: plot.right,
      bottom: 0,
      flexDirection: 'row',
      justifyContent: 'space-between',
      pointerEvents: 'none',
    },
    label: {fontSize: 10, lineHeight: 14, color: theme.color_text_placeholder},
    text: {fontSize: 12, lineHeight: 18, color: theme.grey_11},
    legend: {flexDirection: 'row', gap: 14, marginTop: 10},
    item: {flexDirection: 'row', alignItems: 'center', gap: 5},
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
  });
