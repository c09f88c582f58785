import {useCallback, useLayoutEffect, useRef, useState} from 'react';

/**
 * For a button that saves: taps while the work runs do nothing, and get nothing. It may be drawn as disabled meanwhile.
 *
 *     const [submit, isSubmitting] = useOneAtATime(() => save(form));
 */
export function useOneAtATime<Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) {
  const isBusy = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const newest = useRef(work);
  useLayoutEffect(() => {
    newest.current = work;
  });
  const run = useCallback(async (...args: Args): Promise<Result | undefined> => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setRunning(true);
    try {
      return await newest.current(...args);
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  }, []);
  return [run, isRunning] as const;
}
