import {useRef, useState} from 'react';
import {Animated} from 'react-native';
import {damped} from './damped';
import {moveTo} from './motion';
import {usePull} from './usePull';

/** Where a pull stands: too short yet, far enough, released, and refreshed. */
export type PullStatus = 'pulling' | 'canRelease' | 'refreshing' | 'complete';

export type PullStagesRules = {
  isDisabled: boolean;
  /** How far the finger must go, and how far down the content waits for the refresh. */
  threshold?: number;
  /** How long the user can read that all is done, in ms. */
  completeDelay?: number;
  /** How long the content moves to its place of waiting, and back from there. */
  durations: {wait: number; back: number};
  onRefresh?: () => unknown;
};

const RANGE = 100;
const SPRING = 600;

/** Content that the user pulls down: how far it is moved, and what its header says. */
export function usePullStages({isDisabled, threshold, completeDelay, durations, onRefresh}: PullStagesRules) {
  const [offset] = useState(() => new Animated.Value(0));
  const [status, setStatus] = useState<PullStatus>('pulling');
  const latest = useRef(0);
  const needed = threshold || 60;

  const refresh = async () => {
    const own = ++latest.current;
    await moveTo(offset, needed, {duration: durations.wait});
    try {
      await onRefresh?.();
    } catch {
      // Whoever refreshes tells of it himself.
    }
    if (own !== latest.current) return;
    setStatus('complete');
    void moveTo(offset, 0, {duration: durations.back, delay: completeDelay || 500});
  };

  const frame = usePull({
    isDisabled,
    onMove(distance) {
      offset.setValue(damped(distance, RANGE));
      setStatus(distance >= needed ? 'canRelease' : 'pulling');
    },
    onEnd() {
      setStatus('refreshing');
      if (status === 'canRelease') void refresh();
      else void moveTo(offset, 0, {duration: SPRING});
    },
  });

  return {frame, offset, status};
}
