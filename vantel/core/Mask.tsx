import {useLayoutEffect, useRef} from 'react';
import {Animated, Pressable, type StyleProp, StyleSheet, type View, type ViewStyle} from 'react-native';
import {isSecondTap} from '@platform/touch';
import {webStyle} from '@platform/dom/webStyle';
import {valueOf} from './motion';
import {useCover} from './useCover';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export type MaskProps = {
  /** A mask that is fading out leaves presses to what is below. */
  isOpen: boolean;
  progress: Animated.Value;
  /** The opacity when the mask has faded in. */
  opacity: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onPress?: () => void;
};

/** Darkens the page below an overlay and blocks it. It takes the touches beside the overlay and the back key. */
export function Mask({isOpen, progress, opacity, color = '#000000', style, testID, onPress}: MaskProps) {
  const own = useRef<View>(null);
  useCover(isOpen, own, onPress);
  const openedAt = useRef(0);
  useLayoutEffect(() => {
    if (isOpen) openedAt.current = performance.now();
  }, [isOpen]);
  // A double tap on the button that opened the overlay must not close it. Without animations `progress` is 1 at once,
  // so the time counts, too.
  const isComing = () => valueOf(progress) < 1 || isSecondTap(openedAt.current);
  return (
    <AnimatedPressable
      ref={own}
      testID={testID}
      // For the keyboard and screen readers the overlay has buttons of its own.
      aria-hidden
      focusable={false}
      style={[
        styles.cover,
        {
          backgroundColor: color,
          opacity: progress.interpolate({inputRange: [0, 1], outputRange: [0, opacity]}),
        },
        style,
        !isOpen && styles.leaving,
      ]}
      onPress={isOpen ? () => !isComing() && onPress?.() : undefined}
    />
  );
}

const styles = StyleSheet.create({
  cover: webStyle({...StyleSheet.absoluteFillObject, cursor: 'auto'}),
  leaving: {pointerEvents: 'none'},
});
