import {type Point, smoothCurve} from '@library/shared/charts';
import {type ReactNode, useEffect, useId, useState} from 'react';
import {
  type GestureResponderEvent,
  type LayoutChangeEvent,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';
import {LinearGradient, Path, Svg, webStyle} from 'vantel/inner';

export type ChartLine = {
  color: string;
  /** One value for each step, from the first on. */
  values: readonly number[];
  /** Fills the area below the line with a fading colour. */
  isFilled?: boolean;
};

/** The step that the user touches, and its place in the chart. */
export type ChartTouch = {at: number; x: number; width: number};

export type LineChartProps = {
  /** What it shows, in words. */
  label: string;
  /** Later lines lie above earlier ones. */
  lines: readonly ChartLine[];
  steps: number;
  stepLabels: readonly (readonly [at: number, text: string])[];
  /** The value at the upper end; the labels are for it, its half and 0. */
  top: number;
  formatValue: (value: number) => string;
  height?: number;
  /** Draws a box about the touched step, which disappears by itself. */
  renderTip?: (touch: ChartTouch) => ReactNode;
};

/** The next round value above all others, such as 300 or 4000, for the upper end of an axis. */
export function topOf(values: readonly number[]): number {
  let first = Math.max(...values, 0) / 10;
  let factor = 10;
  while (first >= 10) {
    first /= 10;
    factor *= 10;
  }
  return Math.ceil(first) * factor || 10;
}

const plot = {left: 50, top: 6, bottom: 20};
const TIP_STAYS = 3000;
/** The card's usual margins on the home page, until the chart is measured. */
const MARGINS = 48;

/** If `base` is given, the area down to there is filled with a fading colour. */
function Line({color, points, base}: {color: string; points: readonly Point[]; base?: number}) {
  const fading = useId();
  const [first] = points;
  if (!first) return null;
  const curve = smoothCurve(points);
  return (
    <>
      {base !== undefined && (
        <>
          <LinearGradient
            id={fading}
            colors={[
              [color, 0.1],
              [color, 0],
            ]}
          />
          <Path d={`${curve}V${base}H${first.x}Z`} fill={`url(#${fading})`} />
        </>
      )}
      <Path d={curve} fill="none" stroke={color} strokeWidth={1.5} strokeLinecap="round" />
    </>
  );
}

/** Smooth lines over even steps, such as hours. */
export function LineChart({
  label,
  lines,
  steps,
  stepLabels,
  top,
  formatValue,
  height = 148,
  renderTip,
}: LineChartProps) {
  const looks = useTheme(chartLooks);
  const windowWidth = useWindowDimensions().width;
  const [measured, setMeasured] = useState<number>();
  const [touched, setTouched] = useState<{at: number; isDragged: boolean; isHeld: boolean}>();
  useEffect(() => {
    if (!touched || touched.isHeld) return undefined;
    const timer = setTimeout(() => setTouched(undefined), TIP_STAYS);
    return () => clearTimeout(timer);
  }, [touched]);

  const width = measured ?? windowWidth - MARGINS;
  const stepWidth = (width - plot.left) / (steps - 1);
  const base = height - plot.bottom;
  const xOf = (at: number) => plot.left + at * stepWidth;
  const yOf = (value: number) => base - (value / top) * (base - plot.top);

  const touch = (isDragged: boolean) => (event: GestureResponderEvent) => {
    const at = Math.round((event.nativeEvent.locationX - plot.left) / stepWidth);
    setTouched({at: Math.min(Math.max(at, 0), steps - 1), isDragged, isHeld: true});
  };
  const touchEvents = renderTip && {
    onStartShouldSetResponder: () => true,
    onResponderGrant: touch(false),
    onResponderMove: touch(true),
    onResponderRelease: () =>
      setTouched(now => (now?.isDragged ? undefined : now && {...now, isHeld: false})),
    // Android takes a finger that rests for the wish for a menu.
    onResponderTerminationRequest: ({nativeEvent}: GestureResponderEvent) =>
      (nativeEvent as unknown as Event).type !== 'contextmenu',
    onResponderTerminate: () => setTouched(undefined),
  };

  return (
    <View
      accessibilityRole="image"
      accessibilityLabel={label}
      style={[looks.chart, {height}]}
      onLayout={({nativeEvent}: LayoutChangeEvent) => setMeasured(nativeEvent.layout.width)}
      {...touchEvents}
    >
      <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
        {[0, top / 2, top].map(value => (
          <Path
            key={value}
            d={`M${plot.left} ${yOf(value)}H${width}`}
            stroke={colors.grey_5}
            strokeWidth={0.5}
            strokeDasharray="3 3"
          />
        ))}
        {lines.map(({color, values, isFilled = false}, line) => (
          <Line
            key={line}
            color={color}
            base={isFilled ? base : undefined}
            points={values.map((value, at) => ({x: xOf(at), y: yOf(value)}))}
          />
        ))}
      </Svg>
      {[0, top / 2, top].map(value => (
        <Text key={value} style={[looks.label, looks.valueLabel, {top: yOf(value) - 7}]}>
          {formatValue(value)}
        </Text>
      ))}
      {stepLabels.map(([at, text]) => {
        // The outer labels stay inside the chart.
        const place = at === steps - 1 ? {right: 0} : {left: at === 0 ? plot.left : xOf(at) - 20};
        const isInner = at > 0 && at < steps - 1;
        return (
          <Text key={at} style={[looks.label, looks.stepLabel, isInner && looks.inner, place]}>
            {text}
          </Text>
        );
      })}
      {touched && renderTip?.({at: touched.at, x: xOf(touched.at), width})}
    </View>
  );
}

const chartLooks = (theme: Theme) =>
  StyleSheet.create({
    // A finger that goes up or down scrolls the page. The touchable area of a button below doesn't reach into the chart.
    chart: webStyle({zIndex: 1, touchAction: 'pan-y', userSelect: 'none'}),
    label: {position: 'absolute', fontSize: 10, lineHeight: 14, color: theme.color_text_placeholder},
    valueLabel: {left: 0, width: plot.left - 6, textAlign: 'right'},
    stepLabel: {bottom: 0},
    inner: {width: 40, textAlign: 'center'},
  });
