import type {GestureResponderEvent} from 'react-native';

/** Whether a press came from a finger, and not from a mouse or a key. */
export const isTap = ({nativeEvent}: GestureResponderEvent) =>
  (nativeEvent as unknown as Partial<PointerEvent>).pointerType === 'touch';

/** The second tap of a double tap comes within so many milliseconds. */
const DOUBLE_TAP = 300;

/**
 * Whether a tap comes so soon after the first one, or after what that has opened, that it is the second one of a double
 * tap and no new wish. Times are those of `performance.now()`.
 */
export const isSecondTap = (first: number, second = performance.now()) => second - first < DOUBLE_TAP;
