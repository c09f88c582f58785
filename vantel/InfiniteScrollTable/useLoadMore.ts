import {useEffect, useEffectEvent, useState} from 'react';

/** An empty text while nothing is being loaded and there may be more rows. */
export type LoadStatus = '' | 'loading' | 'loaded' | 'fail';

export type LoadMoreRules = {
  rows: number;
  /** The number of all rows. Without it, `onEndReached` has to give `true` as long as there may be more. */
  total?: number;
  onEndReached?: () => unknown;
};

const BURST = 100;

/** Loads the next rows, one page at a time, until there are no more. */
export function useLoadMore({rows, total, onEndReached}: LoadMoreRules) {
  const [loadStatus, setStatus] = useState<LoadStatus>('');
  const [asked, setAsked] = useState<{delay: number}>();
  const [answer, setAnswer] = useState<{mayHaveMore: boolean}>();

  const load = useEffectEvent(async () => {
    try {
      setAnswer({mayHaveMore: (await onEndReached?.()) === true});
    } catch {
      setStatus('fail');
    }
  });
  useEffect(() => {
    if (!asked) return undefined;
    const timer = setTimeout(() => void load(), asked.delay);
    return () => clearTimeout(timer);
  }, [asked]);

  const [settled, setSettled] = useState(answer);
  if (answer && answer !== settled) {
    setSettled(answer);
    // By now the page has passed the new rows, so `rows` counts them.
    const isOpen = total === undefined ? answer.mayHaveMore : total > rows;
    setStatus(isOpen ? '' : 'loaded');
  }

  const ask = (delay: number) => {
    setStatus('loading');
    setAsked({delay});
  };

  const [known, setKnown] = useState({rows, total});
  if (known.rows !== rows || known.total !== total) {
    setKnown({rows, total});
    // The page has loaded its rows anew, so the end or the failure of an earlier load doesn't matter any more.
    const isAnew = rows !== known.rows;
    const isOther = total !== undefined && total !== known.total;
    if ((isAnew && loadStatus === 'fail') || ((isAnew || isOther) && loadStatus === 'loaded'))
      setStatus(total === undefined || total > rows ? '' : 'loaded');
    else if (isOther && loadStatus === '' && total <= rows) setStatus('loaded');
  }

  return {
    loadStatus,
    /** Has to be called when the user has scrolled to the end of the rows. */
    reachEnd() {
      if (loadStatus === '') ask(BURST);
    },
    retry: () => ask(0),
  };
}
