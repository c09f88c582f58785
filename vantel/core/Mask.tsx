import {Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export type MaskProps = {
  progress: Animated.Value;
  /** How dark it is in the end. */
  opacity: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onPress?: () => void;
};

/** Dims what lies below an overlay, and takes the touches beside it. */
export const Mask = ({progress, opacity, color = '#000000', style, testID, onPress}: MaskProps) => (
  <AnimatedPressable
    testID={testID}
    // A press beside the overlay is a shortcut; the overlay has its own buttons for the keyboard.
    focusable={false}
    style={[
      styles.cover,
      {
        backgroundColor: color,
        opacity: progress.interpolate({inputRange: [0, 1], outputRange: [0, opacity]}),
      },
      style,
    ]}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  cover: {...StyleSheet.absoluteFillObject, cursor: 'auto'} as ViewStyle,
});
