import {useEffect, useEffectEvent, useMemo, useRef, useState, useSyncExternalStore} from 'react';
import {AppState} from 'react-native';
import {addDays, startOfDay} from 'vantel/inner';

const readDay = () => startOfDay(new Date()).getTime();

/**
 * Calls back at midnight, and when the app comes to the front, because phones may stop the timers of apps in the
 * background.
 */
function watchDay(look: () => void) {
  let midnight: ReturnType<typeof setTimeout>;
  const lookAndWait = () => {
    look();
    clearTimeout(midnight);
    midnight = setTimeout(lookAndWait, addDays(new Date(), 1).getTime() - Date.now());
  };
  lookAndWait();
  const returning = AppState.addEventListener('change', lookAndWait);
  return () => {
    clearTimeout(midnight);
    returning.remove();
  };
}

/** The present day, from 0 o'clock. The component is drawn anew when the day changes. */
export function useToday(): Date {
  const day = useSyncExternalStore(watchDay, readDay);
  return useMemo(() => new Date(day), [day]);
}

/** Calls back when another day has begun, for what isn't drawn anew by itself, such as a web page. */
export function useNewDay(begin: () => unknown) {
  const today = useToday();
  const shown = useRef(today);
  const look = useEffectEvent((day: Date) => {
    if (day !== shown.current) begin();
    shown.current = day;
  });
  useEffect(() => look(today), [today]);
}

const readHour = () => Math.floor(Date.now() / 3_600_000);

/** The hour in which the user came back to the app last. Back ends have new figures of today each hour. */
export function useHourOfReturn() {
  const [hour, setHour] = useState(readHour);
  useEffect(() => {
    const returning = AppState.addEventListener(
      'change',
      state => void (state === 'active' && setHour(readHour)),
    );
    return () => returning.remove();
  }, []);
  return hour;
}
