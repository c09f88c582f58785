import {watch} from '@library/core/store';
import {writeDate} from '@library/shared/dates';
import {useEffect, useState, useSyncExternalStore} from 'react';
import {store} from '../store';

/** Back ends have new figures each hour. */
export const thisHour = () => writeDate(new Date(), 'YYYY-MM-DD HH');

/** The hour of the last tick. As `refresh` it makes a card load together with those that load at each tick. */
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
/** Changes at each tick. As `retryOn` it loads again what has failed. */
export const useTick = () => useSyncExternalStore(store.subscribe, lastTick);
