import {type ReactNode, type Ref, useRef, useState} from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {elementOf, webStyle} from '@platform/dom/webStyle';
import {damped} from '../core/damped';
import {moveTo} from '../core/motion';
import {pressedByKeys} from '../core/pressedByKeys';
import {useDrag} from '../core/useDrag';
import {useHandle} from '../core/useHandle';
import {useScrollHold} from '../core/useScrollHold';
import type {Theme} from '../theme/tokens';
import {type SwipeAction, makeSwipeActions, widthOf} from './SwipeActions';
import type {Kit} from '../core/kit';

export type SwipeRowHandle = {closeRow: () => void};

export type SwipeRowProps = {
  /** Uncovered by a swipe to the right. */
  left?: readonly SwipeAction[];
  /** Uncovered by a swipe to the left. */
  right?: readonly SwipeAction[];
  disableLeftSwipe?: boolean;
  disableRightSwipe?: boolean;
  closeOnRowPress?: boolean;
  /** The percentage of a side that must be uncovered for the row to stay open. */
  swipeToClosePercent?: number;
  /** Gets `true` while the row is swiped: the list should not scroll then. */
  setLocked?: (isLocked: boolean) => void;
  swipeGestureBegan?: () => void;
  swipeGestureEnded?: () => void;
  onRowOpen?: (width: number) => void;
  onRowDidOpen?: (width: number) => void;
  onRowClose?: () => void;
  onRowDidClose?: () => void;
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<SwipeRowHandle>;
};

/** How much of a swipe beyond an open side the row follows. */
const BEYOND = 0.2;

/** A row whose content slides aside and uncovers actions. */
export function makeSwipeRow(kit: Kit) {
  const {useTheme} = kit;
  const SwipeActions = makeSwipeActions(kit);

  return function SwipeRow({
    left = [],
    right = [],
    disableLeftSwipe = false,
    disableRightSwipe = false,
    closeOnRowPress = true,
    swipeToClosePercent = 50,
    setLocked,
    swipeGestureBegan,
    swipeGestureEnded,
    onRowOpen,
    onRowDidOpen,
    onRowClose,
    onRowDidClose,
    onPress,
    style,
    children,
    ref,
  }: SwipeRowProps) {
    const looks = useTheme(rowLooks);
    /** How far the content is moved to the right; below 0 to the left. */
    const [shift] = useState(() => new Animated.Value(0));
    const now = useRef({shift: 0, settled: 0});
    const leftWidth = widthOf(left);
    const rightWidth = widthOf(right);

    const lock = useScrollHold(setLocked);

    const settle = async (target: number) => {
      const width = Math.abs(target);
      now.current.settled = target;
      if (width) onRowOpen?.(width);
      else onRowClose?.();
      if (!(await moveTo(shift, target, {duration: 200}))) return;
      if (width) onRowDidOpen?.(width);
      else onRowDidClose?.();
    };

    const frame = useDrag({
      isTaken(toRight, down, {currentTarget}) {
        const {settled} = now.current;
        const isFree = toRight < 0 ? !disableLeftSwipe : !disableRightSwipe;
        const hasWay = toRight < 0 ? rightWidth > 0 || settled > 0 : leftWidth > 0 || settled < 0;
        if (Math.abs(toRight) <= Math.abs(down) || !isFree || !hasWay) return false;
        lock(true);
        // The action that was tapped last may still have the focus. Losing it to the next one would close the row.
        elementOf(currentTarget).querySelector<HTMLElement>(':focus')?.blur();
        swipeGestureBegan?.();
        return true;
      },
      onMove(toRight) {
        if (toRight < 0 ? disableLeftSwipe : disableRightSwipe) return;
        now.current.shift = follow(toRight, now.current.settled, toRight < 0 ? rightWidth : leftWidth);
        shift.setValue(now.current.shift);
      },
      onEnd(isCancelled) {
        if (!isCancelled) swipeGestureEnded?.();
        lock(false);
        const {shift: stands, settled} = now.current;
        const width = stands < 0 ? rightWidth : leftWidth;
        const isClosing = settled !== 0 && Math.abs(stands) < Math.abs(settled);
        const isOpen = !isClosing && Math.abs(stands) > (width * swipeToClosePercent) / 100;
        void settle(isOpen ? Math.sign(stands) * width : 0);
      },
    });

    const closeRow = () => {
      if (now.current.settled) void settle(0);
    };
    useHandle(ref, {closeRow});
    const actions = (side: 'left' | 'right') => (
      <SwipeActions
        side={side}
        actions={side === 'left' ? left : right}
        shift={shift}
        isLocked={side === 'left' ? disableRightSwipe : disableLeftSwipe}
        onReached={isHere => {
          if (isHere) void settle(side === 'left' ? leftWidth : -rightWidth);
          else closeRow();
        }}
      />
    );

    const press = (event: GestureResponderEvent) => {
      event.stopPropagation();
      if (closeOnRowPress && now.current.settled) closeRow();
      else onPress?.(event);
    };
    // A pressable view would keep the keys from what stands in it, such as a handle to drag the row by.
    const forPresses = {onClick: press, ...(onPress && pressedByKeys(press))};

    return (
      <View ref={frame} style={[looks.container, style]}>
        {actions('left')}
        {actions('right')}
        <Animated.View style={[looks.content, {transform: [{translateX: shift}]}]}>
          <View style={looks.pressable} {...forPresses}>
            {children}
          </View>
        </Animated.View>
      </View>
    );
  };
}

/**
 * How far the content is moved when the finger has gone this far. `settled` is the position at the beginning of the
 * swipe.
 */
function follow(finger: number, settled: number, width: number): number {
  const way = Math.sign(finger);
  if (settled === 0) return width > 0 ? way * damped(Math.abs(finger), width) : 0;
  if (Math.sign(settled) === way) return settled + finger * BEYOND;
  return way > 0 ? Math.min(0, settled + finger) : Math.max(0, settled + finger);
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    container: {overflow: 'hidden'},
    content: {backgroundColor: theme.color_bg_white},
    pressable: webStyle({cursor: 'pointer', touchAction: 'manipulation'}),
  });
