import {useEffectEvent, useLayoutEffect, useState} from 'react';
import {Animated} from 'react-native';
import {moveTo} from './motion';

export type Presence = {
  /** From 0 (out of sight) to 1 (in its place). */
  progress: Animated.Value;
  /** Whether the element has to be drawn, which it also is while it disappears. */
  isPresent: boolean;
};

/**
 * Animates the appearing and disappearing of an element. If `visible` changes meanwhile, the animation turns back from
 * where it is; only finished ones are reported.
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

/** Slides a panel in from beyond an edge, by its own size. */
export const slideFrom = (edge: 'top' | 'right' | 'bottom' | 'left', progress: Animated.Value) => {
  const away = edge === 'top' || edge === 'left' ? '-100%' : '100%';
  const offset = progress.interpolate({inputRange: [0, 1], outputRange: [away, '0%']});
  return {transform: [edge === 'top' || edge === 'bottom' ? {translateY: offset} : {translateX: offset}]};
};
