import {useStillPage} from '@library/core/navigation';
import {useCallback, useLayoutEffect, useRef, useState} from 'react';

/**
 * For a button that saves: while the work runs, further taps do nothing and get `undefined`. `isSubmitting` can draw
 * the button as disabled.
 *
 *     const [submit, isSubmitting] = useOneAtATime(() => save(form), {sendsPage: true});
 */
export function useOneAtATime<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
  /** `sendsPage` locks the page while its content is sent: what the user changed meanwhile would be lost. */
  {sendsPage = false} = {},
) {
  const isBusy = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const still = useStillPage();
  const newest = useRef(work);
  useLayoutEffect(() => {
    newest.current = work;
  });
  const run = useCallback(
    async (...args: Args): Promise<Result | undefined> => {
      if (isBusy.current) return undefined;
      isBusy.current = true;
      setRunning(true);
      try {
        const started = () => newest.current(...args);
        return await (sendsPage ? still(started) : started());
      } finally {
        isBusy.current = false;
        setRunning(false);
      }
    },
    [sendsPage, still],
  );
  return [run, isRunning] as const;
}
