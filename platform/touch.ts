import type {GestureResponderEvent} from 'react-native';

/** Whether a press came from a finger, and not from a mouse or a key. */
export const isTap = ({nativeEvent}: GestureResponderEvent) =>
  (nativeEvent as unknown as Partial<PointerEvent>).pointerType === 'touch';
