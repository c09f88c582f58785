import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {openCardLink} from '../../home/cardSettings';
import {HelpMark} from './ContentCardFrame';

/** The size of an indicator in its column. */
const COMMON = 1;
const MAIN = 10;
const RISING = 1;
const FALLING = 2;

export type IndicatorItem = {
  label?: string;
  /** A number and its unit: 12.5%, 1,234万. */
  value?: string;
  type: number;
  ascendOrDescend?: number;
  questionMarkMsg?: string;
  questionMarkTitle?: string;
  jumpUrl?: string;
};

/** The longest value that is written large, as columns are narrow. */
const LONGEST_LARGE = 7;

/** Divides a value into the number that it begins with, and the rest. */
export function splitValue(value: unknown): readonly [figure: string, unit: string] {
  const text = value === undefined || value === null ? '' : String(value);
  const [figure = ''] = /^[+-]?\d+(?:[.,]\d+)*%?/.exec(text) ?? [];
  return [figure, text.slice(figure.length)];
}

const colorOf = (trend: number | undefined) => {
  if (trend === FALLING) return colors.danger_6;
  return trend === RISING ? colors.success_6 : colors.grey_11;
};

function Value({item, isLarge}: {item: IndicatorItem; isLarge: boolean}) {
  const {value, ascendOrDescend: trend} = item;
  const looks = useTheme(indicatorLooks);
  const color = colorOf(trend);
  const [figure, unit] = splitValue((value ?? '') === '' ? '--' : value);
  const mainFigure = figure.length > LONGEST_LARGE ? looks.longFigure : looks.largeFigure;
  return (
    <View style={looks.line}>
      {!!trend && (
        <Icon name={trend === RISING ? 'up-arrow' : 'down-arrow'} size={isLarge ? 20 : 16} color={color} />
      )}
      <Text style={looks.value}>
        <Text style={[isLarge ? mainFigure : looks.figure, {color}]}>{figure}</Text>
        <Text style={[looks.unit, {color}]}>{unit}</Text>
      </Text>
    </View>
  );
}

function LinkArrow({label, jumpUrl}: IndicatorItem) {
  if (!jumpUrl) return null;
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={`查看${label ?? ''}`}
      hitSlop={8}
      onPress={() => openCardLink(jumpUrl)}
    >
      <Icon name="right" size={12} color={colors.grey_9} />
    </Pressable>
  );
}

/** An indicator. Unknown kinds aren't shown. */
export function Indicator({item, isOnlyColumn}: {item: IndicatorItem; isOnlyColumn: boolean}) {
  const looks = useTheme(indicatorLooks);
  const {label, type, questionMarkMsg, questionMarkTitle} = item;
  const name = (
    <View style={looks.name}>
      <Text numberOfLines={1} style={looks.label}>
        {label}
      </Text>
      <HelpMark message={questionMarkMsg} title={questionMarkTitle} />
    </View>
  );
  if (type === MAIN) {
    return (
      <View>
        {name}
        <View style={looks.line}>
          <Value isLarge item={item} />
          <LinkArrow {...item} />
        </View>
      </View>
    );
  }
  if (type !== COMMON) return null;
  return (
    <View style={looks.common}>
      {name}
      <Value isLarge={false} item={item} />
      {isOnlyColumn && <LinkArrow {...item} />}
    </View>
  );
}

const indicatorLooks = (theme: Theme) =>
  StyleSheet.create({
    line: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 2},
    common: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6},
    name: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4},
    label: {flexShrink: 1, fontSize: 12, lineHeight: 20, color: theme.grey_10},
    value: {flexShrink: 1, minWidth: 0},
    largeFigure: {fontSize: 22, lineHeight: 30, fontWeight: theme.font_weight_semibold},
    longFigure: {fontSize: 17, lineHeight: 30, fontWeight: theme.font_weight_semibold},
    figure: {fontSize: 14, lineHeight: 20, fontWeight: theme.font_weight_medium},
    unit: {fontSize: 12},
  });
