import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';

const TAG = 'M2 0H12.4A1.6 1.6 0 0 1 14 2L12.6 11.3A2 2 0 0 1 10.6 13H2A2 2 0 0 1 0 11V2A2 2 0 0 1 2 0Z';

/** For the first three places. */
const colors: Readonly<Record<number, string>> = {1: '#F44F52', 2: '#FF7A00', 3: '#FFC48D'};

export type RankBadgeProps = {
  num: number;
  width?: number;
  height?: number;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export function RankBadge({num, width = 14, height = 13, bgColor, style, textStyle}: RankBadgeProps) {
  return (
    <View style={[styles.box, {width, height}, style]}>
      <Svg width={width} height={height} viewBox="0 0 14 13" preserveAspectRatio="none" style={ground}>
        <Path d={TAG} fill={bgColor ?? colors[num] ?? '#FFF'} />
      </Svg>
      <Text style={[styles.text, num > 3 && styles.low, textStyle]}>{num}</Text>
    </View>
  );
}

const ground = {position: 'absolute', left: 0, top: 0} as const;
const styles = StyleSheet.create({
  box: {alignItems: 'center', justifyContent: 'center'},
  text: {fontSize: 9, lineHeight: 13, color: '#FFF'},
  low: {color: '#BCBBC3'},
});
