import {useCallback, useContext} from 'react';
import {Keyboard} from 'react-native';
import {StoreEmitter, useEmitterState} from '../store';
import {onUserReset} from '../userReset';
import {PageContext} from './pageContext';

/** The pages that are being sent, with promises of the end. */
const stillPages = new StoreEmitter<ReadonlyMap<unknown, Promise<void>>>(new Map());
// The end of the session takes questions away on whose answers a page may still wait.
onUserReset(() => stillPages.emit(new Map()));

/** Whether any page is being sent, also one that the user has left. */
export const isAnyPageStill = () => stillPages.value.size > 0;

/** Whether the page is being sent. Changes during that time would be lost, so the user can only leave the page. */
export const useIsPageStill = () => {
  const page = useContext(PageContext);
  return useEmitterState(stillPages).has(page?.id);
};

/**
 * Gives a function that tells whether the page is being sent right now, also while the page is closing: then it gives a
 * promise of the end.
 */
export function useStillCheck(): () => Promise<void> | undefined {
  const id = useContext(PageContext)?.id;
  return useCallback(() => stillPages.value.get(id), [id]);
}

/** Gives a function that locks the page until the work ends. */
export function useStillPage() {
  const id = useContext(PageContext)?.id;
  return useCallback(
    async <Result>(work: () => Promise<Result>): Promise<Result> => {
      Keyboard.dismiss();
      let end = () => {};
      const ended = new Promise<void>(resolve => {
        end = resolve;
      });
      stillPages.emit(new Map([...stillPages.value, [id, ended]]));
      try {
        return await work();
      } finally {
        stillPages.emit(new Map([...stillPages.value].filter(([one]) => one !== id)));
        end();
      }
    },
    [id],
  );
}
