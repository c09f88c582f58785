import {usePageInFront} from '@library/core/navigation';
import {useEffect, useEffectEvent} from 'react';
import {BackHandler} from 'react-native';

/** Lets the back key and the header's arrow call `leave`. */
export function useOwnWayBack(leave: () => void) {
  const {check: isInFront} = usePageInFront();
  const press = useEffectEvent(() => {
    if (!isInFront()) return false;
    leave();
    return true;
  });
  useEffect(() => {
    const listening = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => listening.remove();
  }, []);
  return {leftNode: [{iconType: 'back', handler: leave}]} as const;
}
