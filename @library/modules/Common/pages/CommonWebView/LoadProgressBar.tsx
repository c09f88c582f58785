import {useEffect, useRef, useState} from 'react';
import {Animated, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, View} from 'vantel';

export type LoadProgressBarProps = {
  /** In points. */
  width: number;
  value: number;
  min?: number;
  max?: number;
  color?: string;
  duration?: number;
  style?: StyleProp<ViewStyle>;
};

/** The progress of a load. For very short loads the bar isn't shown. */
export function LoadProgressBar({
  width,
  value,
  min = 0,
  max = 1,
  color = colors.primary_6,
  duration = 200,
  style,
}: LoadProgressBarProps) {
  const [shown] = useState(() => new Animated.Value(value));
  const last = useRef(value);
  const [isSeen, setSeen] = useState(false);

  useEffect(() => {
    if (value === last.current) return;
    const isBack = value < last.current;
    last.current = value;
    // For a new page the bar starts again at 0, without an animation back.
    const motion = Animated.timing(shown, {
      toValue: value,
      duration: isBack ? 0 : duration,
      useNativeDriver: false,
    });
    motion.start(({finished}) => finished && setSeen(value < max));
  }, [shown, value, max, duration]);

  const fill = shown.interpolate({inputRange: [min, max], outputRange: [0, width], extrapolate: 'clamp'});
  return (
    <View style={[styles.track, {width}, !isSeen && styles.hidden, style]}>
      <Animated.View style={[styles.fill, {width: fill, backgroundColor: color}]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {position: 'absolute', top: 0, zIndex: 1, height: 2, backgroundColor: colors.background},
  fill: {height: 2},
  hidden: {opacity: 0},
});
