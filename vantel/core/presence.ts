import {useEffectEvent, useLayoutEffect, useState} from 'react';
import {Animated} from 'react-native';
import {moveTo} from './motion';

export type Presence = {
  /** From 0, out of sight, to 1, in its place. */
  progress: Animated.Value;
  /** Whether there is anything to draw: also while it leaves. */
  isPresent: boolean;
};

/**
 * Lets something come and go. A change of mind takes over from where it stands, and only a way that was gone to
 * its end is reported.
 */
export function usePresence(
  visible: boolean,
  duration: number,
  onSettled?: (visible: boolean) => void,
): Presence {
  const [progress] = useState(() => new Animated.Value(0));
  const [isPresent, setPresent] = useState(visible);
  if (visible && !isPresent) setPresent(true);

  const settle = useEffectEvent((hasArrived: boolean) => {
    if (!hasArrived) return;
    setPresent(visible);
    onSettled?.(visible);
  });
  const move = useEffectEvent((to: number) => void moveTo(progress, to, {duration}).then(settle));
  useLayoutEffect(() => {
    if (!isPresent) return;
    move(visible ? 1 : 0);
    return () => progress.stopAnimation();
  }, [visible, isPresent, progress]);

  return {progress, isPresent};
}

/** The way of a panel that lies hidden behind an edge: all of its own size, whatever that is. */
export const slideFrom = (edge: 'top' | 'right' | 'bottom' | 'left', progress: Animated.Value) => {
  const away = edge === 'top' || edge === 'left' ? '-100%' : '100%';
  const offset = progress.interpolate({inputRange: [0, 1], outputRange: [away, '0%']});
  return {transform: [edge === 'top' || edge === 'bottom' ? {translateY: offset} : {translateX: offset}]};
};
