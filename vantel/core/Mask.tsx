import {useLayoutEffect, useRef} from 'react';
import {Animated, Pressable, type StyleProp, StyleSheet, type View, type ViewStyle} from 'react-native';
import {isSecondTap} from '@platform/touch';
import {webStyle} from '@platform/webStyle';
import {valueOf} from './motion';
import {useCover} from './useCover';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export type MaskProps = {
  /** A mask that leaves takes no press any more. */
  isOpen: boolean;
  progress: Animated.Value;
  /** How dark it is in the end. */
  opacity: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onPress?: () => void;
};

/** Dims and closes off what lies below an overlay, and takes the touches beside it as well as the phone's back key. */
export function Mask({isOpen, progress, opacity, color = '#000000', style, testID, onPress}: MaskProps) {
  const own = useRef<View>(null);
  useCover(isOpen, own, onPress);
  const openedAt = useRef(0);
  useLayoutEffect(() => {
    if (isOpen) openedAt.current = performance.now();
  }, [isOpen]);
  // The second tap on the button that opened the overlay lands here. Where nothing moves, that is there at once.
  const isComing = () => valueOf(progress) < 1 || isSecondTap(openedAt.current);
  return (
    <AnimatedPressable
      ref={own}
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
      onPress={isOpen ? () => !isComing() && onPress?.() : undefined}
    />
  );
}

const styles = StyleSheet.create({
  cover: webStyle({...StyleSheet.absoluteFillObject, cursor: 'auto'}),
});
