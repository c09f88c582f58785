import {prefersStillness} from '@platform/motion/reducedMotion';
import {Animated, Easing} from 'react-native';

/** The curve by which panels and masks appear and disappear. */
export const slideCurve = Easing.bezier(0.215, 0.61, 0.355, 1);

export type Motion = {duration: number; delay?: number; easing?: (value: number) => number};

/**
 * Animates a value, and gives whether it has arrived. A newer animation of the same value takes over from the present
 * position, and the older one gives false.
 */
export function moveTo(
  value: Animated.Value,
  toValue: number,
  {duration, delay = 0, easing = slideCurve}: Motion,
): Promise<boolean> {
  const still = prefersStillness();
  return new Promise(resolve => {
    Animated.timing(value, {
      toValue,
      easing,
      duration: still ? 0 : duration,
      // Without animations the delay is longer by their duration, so that a notice can be read for as long.
      delay: still && delay > 0 ? delay + duration : delay,
      // Browsers have no native driver.
      useNativeDriver: false,
    }).start(({finished}) => resolve(finished));
  });
}

/** The present position. The public interface tells it only to listeners. */
export const valueOf = (value: Animated.Value) => (value as unknown as {__getValue(): number}).__getValue();
