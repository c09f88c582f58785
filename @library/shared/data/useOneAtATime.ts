import {useCallback, useLayoutEffect, useRef, useState} from 'react';

/**
 * For a button that saves: taps while the work runs do nothing. It may be drawn as disabled meanwhile.
 *
 *     const [submit, isSubmitting] = useOneAtATime(() => save(form));
 */
export function useOneAtATime<Args extends unknown[]>(work: (...args: Args) => Promise<unknown>) {
  const isBusy = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const newest = useRef(work);
  useLayoutEffect(() => {
    newest.current = work;
  });
  const run = useCallback(async (...args: Args) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    try {
      await newest.current(...args);
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  }, []);
  return [run, isRunning] as const;
}
