import {useEffect, useEffectEvent} from 'react';

const retries = new Set<() => void>();

/** Tries again all that shows a failed load, for a host that knows that it may go better now. */
export const retryFailedLoads = () => [...retries].forEach(retry => retry());

export function useFailedLoad(hasFailed: boolean, onRetry?: () => void) {
  const retry = useEffectEvent(() => onRetry?.());
  useEffect(() => {
    if (!hasFailed) return;
    const tryAgain = () => retry();
    retries.add(tryAgain);
    return () => void retries.delete(tryAgain);
  }, [hasFailed]);
}
