import {addExactly, isNumeric} from '@library/shared/format';
import {StyleSheet} from 'react-native';
import {colors, Text, type Theme, useTheme, View} from 'vantel';
import {checkSignType, formatConsumeData, getColorStyle, NOTHING_BEFORE, SignType, withUnit} from '../../kit';
import {type CostTrendType, ECostTrendType} from '../../store/dataBoard';
import type {ChartTouch} from './LineChart';

export const trendColors = {today: colors.primary_6, yesterday: '#78AEFF'};
export type TrendSeries = {key: keyof typeof trendColors; name: string; values: readonly number[]};

const WIDTH = 224;
const GAP = 4;
/** The padding of the card around the chart, into which the box may reach. */
const PADDING = 12;

/** Places the box beside the finger, where there is room. */
export function leftOf({x, width}: Pick<ChartTouch, 'x' | 'width'>): number {
  const span = WIDTH + GAP;
  if (x > span - PADDING) return x - span;
  if (x + span < width + PADDING) return x + GAP;
  return x > width / 2 ? -PADDING : width + PADDING - WIDTH;
}

const amount = (value: number) => withUnit(formatConsumeData(value, false, false));
const share = (value: number) => withUnit({...formatConsumeData(value, false, false), unit: '%'});

function Difference({today, yesterday}: {today: number; yesterday: number}) {
  const looks = useTheme(tipLooks);
  const difference = addExactly(today, -yesterday);
  const sign = checkSignType(difference);
  if (sign === SignType.Zero) return <Text style={looks.value}>持平</Text>;
  const mark = sign === SignType.Positive ? '+' : '-';
  const size = Math.abs(difference);
  const ratio =
    yesterday === 0 ? NOTHING_BEFORE : `${mark}${((size / Math.abs(yesterday)) * 100).toFixed(2)}%`;
  return (
    <>
      <Text style={[looks.value, getColorStyle(sign)]}>{ratio}</Text>
      <Text style={[looks.value, getColorStyle(sign)]}>{mark + amount(size)}</Text>
    </>
  );
}

/** The time that a point of the trend covers: its hour, or all hours since midnight. */
export const writeHours = (hour: string, type: CostTrendType) =>
  `${type === ECostTrendType.hour ? hour : '00'}:00 ~ ${hour}:59`;

export type TrendChartTooltipProps = {
  touch: ChartTouch;
  series: readonly TrendSeries[];
  costTrendType: CostTrendType;
};

/** The values of both days at the touched hour, and their difference. */
export function TrendChartTooltip({touch, series, costTrendType}: TrendChartTooltipProps) {
  const looks = useTheme(tipLooks);
  const hour = String(touch.at).padStart(2, '0');
  const isShare = costTrendType === ECostTrendType.ratio;
  const valueOf = (key: TrendSeries['key']) => series.find(one => one.key === key)?.values[touch.at];
  const today = valueOf('today');
  return (
    <>
      <View style={[looks.line, {left: touch.x}]} />
      <View style={[looks.box, {left: leftOf(touch)}]}>
        <Text style={looks.title}>{writeHours(hour, costTrendType)}</Text>
        {series.map(({key, name}) => (
          <View key={key} style={looks.row}>
            <View style={[looks.dot, {backgroundColor: trendColors[key]}]} />
            <Text style={looks.name}>{name}</Text>
            <Text style={looks.value}>{(isShare ? share : amount)(valueOf(key) ?? 0)}</Text>
          </View>
        ))}
        {!isShare && isNumeric(today) && (
          <View style={looks.row}>
            <View style={looks.dot} />
            <Text style={looks.name}>消耗差值</Text>
            <Difference today={today} yesterday={valueOf('yesterday') ?? 0} />
          </View>
        )}
      </View>
    </>
  );
}

const tipLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {
      position: 'absolute',
      top: 0,
      height: 128,
      borderLeftWidth: 1,
      borderStyle: 'dashed',
      borderColor: theme.color_brand_primary,
      pointerEvents: 'none',
    },
    box: {
      position: 'absolute',
      top: 0,
      width: WIDTH,
      padding: 8,
      gap: 4,
      borderRadius: theme.border_radius_sm,
      backgroundColor: 'rgba(255, 255, 255, 0.95)',
      boxShadow: '0 2px 10px rgba(52, 51, 59, 0.16)',
      pointerEvents: 'none',
    },
    title: {fontSize: 12, color: theme.color_text_placeholder},
    row: {flexDirection: 'row', alignItems: 'center', gap: 4},
    dot: {width: 6, height: 6, borderRadius: 3},
    name: {flex: 1, fontSize: 12, color: theme.grey_10},
    value: {fontSize: 12, fontWeight: theme.font_weight_medium, color: theme.grey_11},
  });
