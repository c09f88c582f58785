import {useEffect, useEffectEvent, useState} from 'react';

const retries = new Set<() => void>();

/** Tries all failed loads on the screen again, for example when the network is back. */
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

/** Milliseconds in which a single failure mends itself, so that the content isn't moved to and fro for it. */
const PATIENCE = 6000;

/** Whether the content on the screen has been old for long enough to say so. */
export function useLastingly(isOld: boolean) {
  const [hasLasted, setLasted] = useState(false);
  useEffect(() => {
    if (!isOld) return undefined;
    const timer = setTimeout(setLasted, PATIENCE, true);
    return () => {
      clearTimeout(timer);
      setLasted(false);
    };
  }, [isOld]);
  return isOld && hasLasted;
}
