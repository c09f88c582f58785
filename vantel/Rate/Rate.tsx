import {useEffect, useEffectEvent, useState} from 'react';
import {type Insets, Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import type {IconName} from '../Icon/iconSet';
import type {Kit} from '../core/kit';

const sides = {sm: 12, md: 14, lg: 18};

type IconColors = {
  /** The colour of an empty star. */
  default: string;
  /** The colour of the filled part. */
  active: string;
  disabled: string;
};

const ICON_COLORS: IconColors = {default: '#DAD9E1', active: '#FF932F', disabled: '#BCBBC3'};

type StarLook = {
  iconColors?: Partial<IconColors>;
  size?: keyof typeof sides | number;
  iconType?: IconName;
  disabled?: boolean;
  readonly?: boolean;
  hitSlop?: Insets;
};

export type RateItemProps = StarLook & {
  /** The filled part of the star, in percent. */
  percent?: number;
  style?: StyleProp<ViewStyle>;
  onPress?: (percent: number) => void;
};

const AROUND = {top: 3, right: 3, bottom: 3, left: 3};
const limit = (percent: number) => Math.min(Math.max(percent, 0), 100);

export function makeRate({Icon, classOf}: Kit, tellsStart = true) {
  function RateItem({
    iconColors,
    size = 'md',
    percent = 0,
    iconType = 'collect-filled',
    disabled = false,
    readonly = false,
    hitSlop = AROUND,
    style,
    onPress,
  }: RateItemProps) {
    const side = typeof size === 'number' ? size : sides[size];
    const filled = limit(percent);
    const colors = {...ICON_COLORS, ...iconColors};
    const star = (
      <View>
        <Icon name={iconType} size={side} color={colors.default} />
        <View style={[styles.filled, {width: (side * filled) / 100}]}>
          <Icon name={iconType} size={side} color={disabled ? colors.disabled : colors.active} />
        </View>
      </View>
    );
    if (readonly || disabled) return <View style={style}>{star}</View>;
    return (
      <Pressable accessibilityRole="button" hitSlop={hitSlop} style={style} onPress={() => onPress?.(filled)}>
        {star}
      </Pressable>
    );
  }

  function Rate({
    count = 5,
    value,
    defaultValue,
    onChange,
    allowClear = true,
    style,
    itemStyle,
    className,
    ...star
  }: RateProps) {
    const given = value ?? defaultValue ?? 0;
    const [score, setScore] = useState(given);
    const [start, setStart] = useState({given, count});
    if (start.given !== given || start.count !== count) {
      setStart({given, count});
      setScore(given);
    }

    const tell = useEffectEvent((next: number, of: number) => onChange?.(next, (next / of) * 100));
    useEffect(() => {
      if (tellsStart) tell(given, count);
    }, [given, count]);

    const press = (at: number) => {
      const next = allowClear && score === at + 1 ? 0 : at + 1;
      setScore(next);
      onChange?.(next, (next / count) * 100);
    };

    return (
      <View style={[classOf('rate', className), styles.row, style]}>
        {Array.from({length: count}, (_, at) => (
          <RateItem
            key={at}
            {...star}
            style={[styles.star, itemStyle]}
            percent={100 * (score - at)}
            onPress={() => press(at)}
          />
        ))}
      </View>
    );
  }

  return Object.assign(Rate, {RateItem});
}

export type RateProps = StarLook & {
  count?: number;
  value?: number;
  defaultValue?: number;
  className?: string;
  /**
   * Gets the score, also as a percentage of all stars. The first version of the kit also calls it with the initial
   * score.
   */
  onChange?: (score: number, percent: number) => void;
  /** A press on the last filled star sets the score to 0. */
  allowClear?: boolean;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  star: {marginRight: 4},
  filled: {position: 'absolute', top: 0, left: 0, overflow: 'hidden'},
});
