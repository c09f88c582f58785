import {useCallback, useContext} from 'react';
import {Keyboard} from 'react-native';
import {StoreEmitter, useEmitterState} from '../store';
import {PageContext} from './pageContext';

const stillPages = new StoreEmitter<ReadonlySet<unknown>>(new Set());

/** What is changed while a page is being sent would be missing from what is stored: it can only be left meanwhile. */
export const useIsPageStill = () => {
  const page = useContext(PageContext);
  return useEmitterState(stillPages).has(page?.id);
};

/** Whether it is being sent at the moment, also for a page that is closing. */
export function useStillCheck(): () => boolean {
  const id = useContext(PageContext)?.id;
  return useCallback(() => stillPages.value.has(id), [id]);
}

/** Holds the page still until the work ends. */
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
