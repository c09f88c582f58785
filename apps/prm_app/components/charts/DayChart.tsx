import {LoadState} from '@library/shared/ui';
import {useEffect, useState} from 'react';
import {type GestureResponderEvent, Pressable, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {formatMoneyStr} from '../card/figures';
import {axisOf, type DaySeries, OTHER_COLOR, stack, stepsOf} from './daySeries';
import {Plot} from './Plot';

export type DayChartProps = {
  /** Nothing before the answer is there. */
  series: readonly DaySeries[] | undefined;
  height?: number;
  /** What is written at the left and told about a day. */
  format?: (value: number) => string;
  /** The same for the series of the right axis. */
  formatRight?: (value: number) => string;
  /** Bars and areas stand on each other. */
  isStacked?: boolean;
  hasLegend?: boolean;
  /** Keys of what the user has yet to show. */
  hiddenAtFirst?: readonly string[];
};

const LEFT = 50;
const RIGHT = 40;
const TOP = 10;
const BOTTOM = 20;
const TIP_WIDTH = 170;
const TIP_STAYS = 3000;
const LABELS = [0, 0.5, 1];

const inPercent = (value: number) => `${Number(value.toFixed(2))}%`;

/** Amounts by days or by hours. A touch tells about one of them; a press on a name hides its series or shows it again. */
export function DayChart({
  series: all,
  height = 300,
  format = formatMoneyStr,
  formatRight = inPercent,
  isStacked = false,
  hasLegend = true,
  hiddenAtFirst = [],
}: DayChartProps) {
  const looks = useTheme(chartLooks);
  const [width, setWidth] = useState(0);
  const [chosen, setChosen] = useState<Readonly<Record<string, boolean>>>({});
  const [touched, setTouched] = useState<number>();
  useEffect(() => {
    if (touched === undefined) return undefined;
    const timer = setTimeout(() => setTouched(undefined), TIP_STAYS);
    return () => clearTimeout(timer);
  }, [touched]);

  const steps = stepsOf(all ?? []);
  if (!all || steps.length === 0)
    return (
      <View style={[looks.nothing, {height}]}>{all && <LoadState isSmall isEmpty style={{height}} />}</View>
    );

  const isShown = ({key}: DaySeries) => chosen[key] ?? !hiddenAtFirst.includes(key);
  const shown = all.filter(isShown);
  const hasRight = all.some(({isRight}) => isRight);
  const drawn = stack(shown, steps, isStacked);
  const left = axisOf(drawn.filter(({isRight}) => !isRight));
  const right = axisOf(drawn.filter(({isRight}) => isRight));

  const area = {left: LEFT, right: width - (hasRight ? RIGHT : 0), top: TOP, bottom: height - BOTTOM};
  // Bars need room at both ends, lines go from edge to edge.
  const hasBars = all.some(({kind}) => kind === 'bar');
  const stepWidth = (area.right - area.left) / Math.max(hasBars ? steps.length : steps.length - 1, 1);
  const xOf = (at: number) => area.left + (at + (hasBars ? 0.5 : 0)) * stepWidth;
  const yOf = (share: number) => area.bottom - share * (area.bottom - area.top);

  const touch = ({nativeEvent}: GestureResponderEvent) => {
    const at = Math.round((nativeEvent.locationX - xOf(0)) / stepWidth);
    setTouched(Math.min(Math.max(at, 0), steps.length - 1));
  };
  const step = touched === undefined ? undefined : steps[touched];
  const told = step === undefined ? [] : shown.filter(({isSilent}) => !isSilent);
  const tipX = xOf(touched ?? 0);
  return (
    <>
      <View
        // Not the view that stood here without days, which nobody measures.
        key="chart"
        style={[looks.chart, {height}]}
        onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onResponderGrant={touch}
        onResponderMove={touch}
        onResponderTerminate={() => setTouched(undefined)}
      >
        {width > 0 && (
          <Plot
            series={drawn}
            width={width}
            height={height}
            area={area}
            stepWidth={stepWidth}
            isStacked={isStacked}
            touchedX={told.length > 0 ? tipX : undefined}
            xOf={xOf}
            yOf={(value, isRight) => yOf((isRight ? right : left).shareOf(value))}
          />
        )}
        {LABELS.map(share => (
          <View key={share} style={[looks.amounts, {top: yOf(share) - 7}]}>
            <Text style={[looks.label, looks.left]}>{format(left.valueAt(share))}</Text>
            {hasRight && <Text style={looks.label}>{formatRight(right.valueAt(share))}</Text>}
          </View>
        ))}
        <View style={[looks.steps, {right: hasRight ? RIGHT : 0}]}>
          <Text style={looks.label}>{steps[0]}</Text>
          {steps.length > 1 && <Text style={looks.label}>{steps.at(-1)}</Text>}
        </View>
        {step !== undefined && told.length > 0 && (
          // Beside the finger, on the side that has room.
          <View style={[looks.tip, {left: tipX > width / 2 ? tipX - TIP_WIDTH - 12 : tipX + 12}]}>
            <Text style={looks.faint}>{step}</Text>
            {told.map(({key, name, color = OTHER_COLOR, values, isRight}) => {
              const value = values.get(step);
              const text = value === undefined ? '-' : (isRight ? formatRight : format)(value);
              return (
                <View key={key} style={looks.item}>
                  <View style={[looks.dot, {backgroundColor: color}]} />
                  <Text style={looks.name} numberOfLines={1}>
                    {name}
                  </Text>
                  <Text style={looks.value}>{text}</Text>
                </View>
              );
            })}
          </View>
        )}
      </View>
      {hasLegend && (
        <View style={looks.legend}>
          {all.map(one => {
            const isOn = isShown(one);
            return (
              <Pressable
                key={one.key}
                accessibilityRole="checkbox"
                aria-checked={isOn}
                hitSlop={4}
                style={[looks.item, !isOn && looks.off]}
                onPress={() => setChosen(old => ({...old, [one.key]: !isOn}))}
              >
                <View style={[looks.dot, {backgroundColor: one.color ?? OTHER_COLOR}]} />
                <Text style={looks.value}>{one.name}</Text>
              </Pressable>
            );
          })}
        </View>
      )}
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
    left: {width: LEFT - 6, textAlign: 'right'},
    steps: {
      position: 'absolute',
      left: LEFT,
      bottom: 0,
      flexDirection: 'row',
      justifyContent: 'space-between',
      pointerEvents: 'none',
    },
    label: {fontSize: 10, lineHeight: 14, color: theme.color_text_placeholder},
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
    name: {flex: 1, fontSize: 12, lineHeight: 18, color: theme.grey_10},
    faint: {fontSize: 12, lineHeight: 18, color: theme.color_text_placeholder},
    value: {fontSize: 12, lineHeight: 18, color: theme.grey_11},
  });
