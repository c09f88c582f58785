import {useStillPage} from '@library/core/navigation';
import {useCallback, useLayoutEffect, useRef, useState} from 'react';

/**
 * For a button that saves: taps while the work runs do nothing, and get nothing. It may be drawn as disabled meanwhile.
 *
 *     const [submit, isSubmitting] = useOneAtATime(() => save(form), {sendsPage: true});
 */
export function useOneAtATime<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
  /** What the user could change on the page while it is sent would be lost: it holds still. */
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
