import {usePageInFront} from '@library/core/navigation';
import {useForeground} from '@library/shared/analytics';
import {useCallback, useEffect, useEffectEvent, useRef} from 'react';

/** Runs something once, when the user is back from where he was sent: another page, or another app. */
export function useReturn(onReturn: () => unknown): (isExpected: boolean) => void {
  const isExpected = useRef(false);
  const {isInFront} = usePageInFront();
  const isHere = useForeground() && isInFront;
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    if (!isHere || !isExpected.current) return;
    isExpected.current = false;
    tell();
  }, [isHere]);
  return useCallback(expected => {
    isExpected.current = expected;
  }, []);
}
