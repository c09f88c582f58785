import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {webStyle} from 'vantel/inner';

/** Three bars that go up and down, the sign of a live broadcast. */
export const LiveBars = () => (
  <View style={styles.bars}>
    <View style={styles.bar} />
    <View style={[styles.bar, styles.second]} />
    <View style={[styles.bar, styles.third]} />
  </View>
);

const styles = StyleSheet.create({
  bars: {flexDirection: 'row', alignItems: 'flex-end', gap: 1, height: 8},
  bar: webStyle({
    width: 2,
    height: 8,
    backgroundColor: colors.white,
    transformOrigin: 'bottom',
    animationKeyframes: {'0%, 100%': {transform: 'scaleY(0.4)'}, '50%': {transform: 'scaleY(1)'}},
    animationDuration: '0.9s',
    animationIterationCount: 'infinite',
  }),
  second: webStyle({animationDelay: '-0.3s'}),
  third: webStyle({animationDelay: '-0.6s'}),
});
