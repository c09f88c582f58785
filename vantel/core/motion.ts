import {prefersStillness} from '@platform/stillness';
import {Animated, Easing} from 'react-native';

/** How panels and masks come and go. */
export const slideCurve = Easing.bezier(0.215, 0.61, 0.355, 1);

export type Motion = {duration: number; delay?: number; easing?: (value: number) => number};

/**
 * Moves a value and answers whether it got there: a newer motion of the same value takes over from where it
 * stands, and whoever waits for the old one learns that nothing has ended.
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
      // Where nothing moves, what is to be read until then stays as long as elsewhere.
      delay: still && delay > 0 ? delay + duration : delay,
      // Browsers have no native driver.
      useNativeDriver: false,
    }).start(({finished}) => resolve(finished));
  });
}

/** Where a value stands now: by itself it tells only its listeners. */
export const valueOf = (value: Animated.Value) => (value as unknown as {__getValue(): number}).__getValue();
