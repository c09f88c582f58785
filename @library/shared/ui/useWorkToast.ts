import {useCallback, useEffect, useRef} from 'react';
import {Toast} from 'vantel';

/** Says that work is under way, until it ends or its page goes: the toast would lie over the next one. */
export function useWorkToast() {
  const shown = useRef<number>(undefined);
  const end = useCallback(() => {
    if (shown.current !== undefined) Toast.remove(shown.current);
  }, []);
  useEffect(() => end, [end]);
  return useCallback(
    /** With a mask nothing else can be pressed meanwhile. */
    async <Result>(content: string, work: Promise<Result>, {mask = false} = {}): Promise<Result> => {
      shown.current = Toast.loading({content, duration: 0, mask});
      return work.finally(end);
    },
    [end],
  );
}
