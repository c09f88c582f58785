/*
 * Draws a rank number centred on a tag shape that is stretched to the badge's size and filled with
 * the caller's colour, else the rank's own, else white.
 */
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {colors, Text, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';

/**
 * Drawn on a 14 by 13 grid that must match the `viewBox`; other badge sizes stretch it without
 * keeping its proportions.
 */
const TAG = 'M2 0H12.4A1.6 1.6 0 0 1 14 2L12.6 11.3A2 2 0 0 1 10.6 13H2A2 2 0 0 1 0 11V2A2 2 0 0 1 2 0Z';

/** The colours of the first three ranks. */
const rankColors: Readonly<Record<number, string>> = {
  1: colors.danger_6,
  2: colors.warning_6,
  3: colors.warning_3,
};

export type RankBadgeProps = {
  num: number;
  width?: number;
  height?: number;
  /**
   * Wins over the rank's colour but leaves the text colour alone: 12 stays grey unless `textStyle`
   * changes it.
   */
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export function RankBadge({num, width = 14, height = 13, bgColor, style, textStyle}: RankBadgeProps) {
  return (
    <View style={[styles.box, {width, height}, style]}>
      <Svg width={width} height={height} viewBox="0 0 14 13" preserveAspectRatio="none" style={ground}>
        <Path d={TAG} fill={bgColor ?? rankColors[num] ?? colors.white} />
      </Svg>
      <Text style={[styles.text, num > 3 && styles.low, textStyle]}>{num}</Text>
    </View>
  );
}

const ground = {position: 'absolute', left: 0, top: 0} as const;
const styles = StyleSheet.create({
  box: {alignItems: 'center', justifyContent: 'center'},
  text: {fontSize: 9, lineHeight: 13, color: colors.white},
  low: {color: colors.grey_8},
});
