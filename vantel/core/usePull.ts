import {useEffect, useEffectEvent, useRef} from 'react';
import type {View} from 'react-native';

export type PullRules = {
  isDisabled?: boolean;
  /** How far the finger is below where it began. */
  onMove: (distance: number) => void;
  onEnd: () => void;
};

type Gesture = {x: number; y: number; phase: 'undecided' | 'pulling' | 'other'};

/** Whether nothing under the finger could scroll up instead. */
function isAtTop(target: Element, frame: Element): boolean {
  for (let element: Element | null = target; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
    if (element === frame) break;
  }
  return true;
}

/**
 * A finger that pulls content down from its top. The first move decides for the whole gesture: what begins
 * sideways or upwards belongs to a pager, a row or the scroller.
 */
export function usePull({isDisabled = false, onMove, onEnd}: PullRules) {
  const frame = useRef<View>(null);
  const gesture = useRef<Gesture>({x: 0, y: 0, phase: 'other'});

  const start = useEffectEvent(({touches}: TouchEvent) => {
    const touch = touches[0] as Touch;
    const phase = touches.length === 1 && !isDisabled ? 'undecided' : 'other';
    if (gesture.current.phase === 'pulling') onEnd();
    gesture.current = {x: touch.pageX, y: touch.pageY, phase};
  });

  const move = useEffectEvent((event: TouchEvent) => {
    const now = gesture.current;
    const {pageX, pageY} = event.touches[0] as Touch;
    const down = pageY - now.y;
    const aside = Math.abs(pageX - now.x);
    if (now.phase === 'undecided' && (down || aside)) {
      const isPull =
        down > aside && event.cancelable && isAtTop(event.target as Element, event.currentTarget as Element);
      now.phase = isPull ? 'pulling' : 'other';
      // The rows below see this one move more, and take back a press that had begun.
    } else if (now.phase === 'pulling') event.stopPropagation();
    if (now.phase !== 'pulling') return;
    if (event.cancelable) event.preventDefault();
    onMove(Math.max(0, down));
  });

  const end = useEffectEvent(() => {
    if (gesture.current.phase === 'pulling') onEnd();
    gesture.current.phase = 'other';
  });

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    const listeners = [
      ['touchstart', start, true],
      // React's own listeners are passive: they could not keep the browser from scrolling.
      ['touchmove', move, false],
      ['touchend', end, true],
      ['touchcancel', end, true],
    ] as const;
    for (const [type, listener, passive] of listeners) {
      element.addEventListener(type, listener as EventListener, {passive});
    }
    return () => {
      for (const [type, listener] of listeners) element.removeEventListener(type, listener as EventListener);
    };
  }, []);

  return frame;
}
