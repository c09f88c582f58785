import {watch} from '@library/core/store';
import {writeDate} from '@library/shared/dates';
import {useEffect, useState, useSyncExternalStore} from 'react';
import {store} from '../store';

/** Back ends have new figures each hour. */
export const thisHour = () => writeDate(new Date(), 'YYYY-MM-DD HH');

/** The hour of the last tick: for `refresh`, so that a card says the same as those that load at each one. */
export function useHour() {
  const [hour, setHour] = useState(thisHour);
  useEffect(
    () =>
      watch(
        store,
        ({DataBoard}) => [DataBoard.refreshTag.consumeBoard],
        () => setHour(thisHour()),
      ),
    [],
  );
  return hour;
}

const lastTick = () => store.getState().DataBoard.refreshTag.consumeBoard;
/** Another value at each tick: for `retryOn`, where it isn't loaded at each one anyway. */
export const useTick = () => useSyncExternalStore(store.subscribe, lastTick);
