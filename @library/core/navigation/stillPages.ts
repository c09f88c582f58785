import {useCallback, useContext} from 'react';
import {Keyboard} from 'react-native';
import {StoreEmitter, useEmitterState} from '../store';
import {PageContext} from './pageContext';

const stillPages = new StoreEmitter<ReadonlySet<unknown>>(new Set());

/** Whether the page is being sent. Changes during that time would be lost, so the user can only leave the page. */
export const useIsPageStill = () => {
  const page = useContext(PageContext);
  return useEmitterState(stillPages).has(page?.id);
};

/** Gives a function that tells whether the page is being sent right now, also while the page is closing. */
export function useStillCheck(): () => boolean {
  const id = useContext(PageContext)?.id;
  return useCallback(() => stillPages.value.has(id), [id]);
}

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
