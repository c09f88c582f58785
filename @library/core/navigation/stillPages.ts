import {useCallback, useContext} from 'react';
import {Keyboard} from 'react-native';
import {StoreEmitter, useEmitterState} from '../store';
import {onUserReset} from '../userReset';
import {PageContext} from './pageContext';

/** The ids of the pages that are being sent. */
const stillPages = new StoreEmitter<ReadonlySet<unknown>>(new Set());
// The next user's sign-in takes questions away on whose answers a page may still wait.
onUserReset(() => stillPages.emit(new Set()));

/** Whether any page is being sent, also one that the user has left. */
export const isAnyPageStill = () => stillPages.value.size > 0;

/** Whether the page is being sent. Changes during that time would be lost, so the user can only leave the page. */
export const useIsPageStill = () => {
  const page = useContext(PageContext);
  return useEmitterState(stillPages).has(page?.id);
};

/** Gives a function that locks the page until the work ends. */
export function useStillPage() {
  const id = useContext(PageContext)?.id;
  return useCallback(
    async <Result>(work: () => Promise<Result>): Promise<Result> => {
      Keyboard.dismiss();
      stillPages.emit(new Set([...stillPages.value, id]));
      try {
        return await work();
      } finally {
        stillPages.emit(new Set([...stillPages.value].filter(one => one !== id)));
      }
    },
    [id],
  );
}
