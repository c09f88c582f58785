import {LinearGradient} from '@library/common/nativeServices';
import {StyleSheet, View} from 'react-native';
import {webStyle} from 'vantel/inner';
import {colors} from 'vantel';

const SIDE = 250;
const LINE_HEIGHT = 46;
const MARK = 4;

type ScanWindowProps = {
  hasLine: boolean;
  /** For each new number the line starts again from the top; with 0 it stands still there. */
  run: number;
};

/** The window in the scanner's mask, with marked corners and a moving line. */
export const ScanWindow = ({hasLine, run}: ScanWindowProps) => (
  <View style={styles.window}>
    {hasLine && (
      <View key={run} style={[styles.line, run > 0 && styles.running]}>
        <LinearGradient colors={['#4c2ffb00', '#4c2ffb80']} style={styles.glow} />
        <View style={styles.edge} />
      </View>
    )}
    <View style={[styles.corner, styles.topLeft]} />
    <View style={[styles.corner, styles.topRight]} />
    <View style={[styles.corner, styles.bottomLeft]} />
    <View style={[styles.corner, styles.bottomRight]} />
  </View>
);

const styles = StyleSheet.create({
  window: {width: SIDE, height: SIDE, overflow: 'hidden'},
  line: {position: 'absolute', top: -LINE_HEIGHT, left: 0, right: 0, height: LINE_HEIGHT},
  // An animation of the browser, which doesn't need the app's scripts.
  running: webStyle({
    animationKeyframes: {
      from: {transform: 'translateY(0)'},
      to: {transform: `translateY(${SIDE + LINE_HEIGHT}px)`},
    },
    animationDuration: '3s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  }),
  glow: {flex: 1},
  edge: {height: 2, backgroundColor: colors.primary_4},
  corner: {position: 'absolute', width: 16, height: 16, borderColor: colors.white},
  topLeft: {top: 0, left: 0, borderTopWidth: MARK, borderLeftWidth: MARK},
  topRight: {top: 0, right: 0, borderTopWidth: MARK, borderRightWidth: MARK},
  bottomLeft: {bottom: 0, left: 0, borderBottomWidth: MARK, borderLeftWidth: MARK},
  bottomRight: {bottom: 0, right: 0, borderBottomWidth: MARK, borderRightWidth: MARK},
});
