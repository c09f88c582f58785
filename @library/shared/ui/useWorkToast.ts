import {useCallback, useEffect, useRef} from 'react';
import {Toast} from 'vantel';

/** Shows a loading toast until the work ends or its page closes. */
export function useWorkToast() {
  const shown = useRef<number>(undefined);
  const end = useCallback(() => {
    if (shown.current !== undefined) Toast.remove(shown.current);
  }, []);
  useEffect(() => end, [end]);
  return useCallback(
    /** With `mask`, nothing else can be pressed meanwhile. */
    async <Result>(content: string, work: Promise<Result>, {mask = false} = {}): Promise<Result> => {
      shown.current = Toast.loading({content, duration: 0, mask});
      return work.finally(end);
    },
    [end],
  );
}
