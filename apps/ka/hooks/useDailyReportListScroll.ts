import {useRef} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, Platform} from 'react-native';

/** The longest distance by which the header above the list slides away. */
const LONGEST_WAY = 150;

export const correctionOffset = (value: number, max: number): number => Math.min(Math.max(value, 0), max);

type Moves = {currScrollY: number; prevScrollY: number; currMoveOffsetAbs: number; threshold: number};

export const calMoveOffsetAbs = ({currScrollY, prevScrollY, currMoveOffsetAbs, threshold}: Moves): number =>
  currScrollY <= 0 ? 0 : correctionOffset(currMoveOffsetAbs + currScrollY - prevScrollY, threshold);

/** Tells how far the header has slid away: scrolling down hides it, scrolling up brings it back. On iPhones only. */
export function useDailyReportListScroll(onChange: (offset: number) => void) {
  const last = useRef({y: 0, offset: 0});
  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (Platform.OS === 'android') return;
    const {contentOffset, layoutMeasurement, contentSize} = nativeEvent;
    const {y} = contentOffset;
    // At its end the list springs back by itself. A list that has become too short to scroll is at its top, too.
    if (y > 0 && y + layoutMeasurement.height >= contentSize.height) return;
    const offset = calMoveOffsetAbs({
      currScrollY: y,
      prevScrollY: last.current.y,
      currMoveOffsetAbs: last.current.offset,
      threshold: LONGEST_WAY,
    });
    last.current = {y, offset};
    onChange(offset);
  };
  return {onScroll};
}
