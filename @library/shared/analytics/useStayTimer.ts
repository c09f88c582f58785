import {useEffect, useEffectEvent, useRef} from 'react';
import {stayClock} from './stayClock';
import {useForeground} from './useForeground';

export type StayTimerOptions = {
  onStay: (seconds: number) => void;
  /** Whether the page is in front. */
  active?: boolean;
  least?: number;
  /** Seconds above which a stay isn't reported: the phone was lying on a table. */
  longest?: number;
  /** Also reports the stay when the page closes without a call of `finish`. */
  tellsOnLeaving?: boolean;
};

/** Reports how long a page is looked at. Coming back to it begins a new stay; `finish` ends one by hand. */
export function useStayTimer({
  onStay,
  active = true,
  least = 1,
  longest = Infinity,
  tellsOnLeaving = true,
}: StayTimerOptions): {finish: () => void} {
  const tell = useEffectEvent((seconds: number) => {
    if (seconds <= longest) onStay(seconds);
  });
  const clock = useRef<ReturnType<typeof stayClock>>(undefined);
  useEffect(() => {
    const mine = stayClock({onStay: seconds => tell(seconds), least});
    clock.current = mine;
    return () => {
      if (tellsOnLeaving) mine.stop();
    };
  }, [least, tellsOnLeaving]);

  const isSeen = useForeground() && active;
  useEffect(() => {
    if (isSeen) clock.current?.start();
    else clock.current?.stop();
  }, [isSeen]);
  return {finish: () => clock.current?.stop()};
}
