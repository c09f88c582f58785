import {usePageInFront} from '@library/core/navigation';
import {useForeground} from '@library/shared/analytics';
import {useCallback, useEffect, useEffectEvent, useRef} from 'react';

/** Gives a function after which `onReturn` is called once, when the user comes back from another page or app. */
export function useReturn(onReturn: () => void): () => void {
  const isExpected = useRef(false);
  const {isInFront} = usePageInFront();
  const isHere = useForeground() && isInFront;
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    if (!isHere || !isExpected.current) return;
    isExpected.current = false;
    tell();
  }, [isHere]);
  return useCallback(() => {
    isExpected.current = true;
  }, []);
}
