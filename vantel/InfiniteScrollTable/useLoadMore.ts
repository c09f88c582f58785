import {useEffect, useEffectEvent, useState} from 'react';

/** Nothing under way, and what the foot of the rows tells else. */
export type LoadStatus = '' | 'loading' | 'loaded' | 'fail';

export type LoadMoreRules = {
  rows: number;
  /** How many rows there are in all. Without it, the answer `true` says that there may be more. */
  total?: number;
  onEndReached?: () => unknown;
};

const BURST = 100;

/** Asks for the next rows once at a time, until there are no more. */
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
    // The owner's new rows have come with the answer, and count.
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
    const isAnew = rows < known.rows;
    const isOther = total !== undefined && total !== known.total;
    // Their owner has other rows: what has failed before is of no interest.
    const hasRecovered = loadStatus === 'fail' && rows !== known.rows;
    if (hasRecovered || ((isAnew || isOther) && loadStatus === 'loaded'))
      setStatus(total === undefined || total > rows ? '' : 'loaded');
    else if (isOther && loadStatus === '' && total <= rows) setStatus('loaded');
  }

  return {
    loadStatus,
    /** The rows are scrolled to their end. */
    reachEnd() {
      if (loadStatus === '') ask(BURST);
    },
    retry: () => ask(0),
  };
}
