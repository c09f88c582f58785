import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';

/**
 * Whether a list has at most `screens` times its height left below. In a list with known row heights the platform's own
 * `onEndReached` stays out if a busy phone draws the last rows after the last scroll.
 */
export function isNearEnd({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>, screens: number): boolean {
  const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
  return (
    contentSize.height - layoutMeasurement.height - contentOffset.y <= screens * layoutMeasurement.height
  );
}
