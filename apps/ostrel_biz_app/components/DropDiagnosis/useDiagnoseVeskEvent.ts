import {useExposure, useForeground, useInView} from '@library/shared/analytics';
import {type Ref, useEffect, useRef} from 'react';
import type {View} from 'react-native';
import {collectDiagnoseCardExposure, collectDiagnoseLastOneExposure} from './events';

const SEEN_AFTER = 1000;

/** Reports how long the card is seen, and each time that the user reaches its end, where the view with `end` is. */
export function useDiagnoseVeskEvent(visibleInHomePage: boolean): {part: Ref<View>; end: Ref<View>} {
  const part = useExposure({
    rule: {points: 100},
    active: visibleInHomePage,
    onSeen: () => collectDiagnoseCardExposure({}),
    onStay: duration => collectDiagnoseCardExposure({duration}),
  });

  const {ref: end, isInView} = useInView({points: 1});
  const isSeen = useForeground() && visibleInHomePage && isInView;
  const isTold = useRef(false);
  useEffect(() => {
    if (!isInView) isTold.current = false;
  }, [isInView]);
  useEffect(() => {
    if (!isSeen || isTold.current) return undefined;
    const timer = setTimeout(() => {
      isTold.current = true;
      collectDiagnoseLastOneExposure();
    }, SEEN_AFTER);
    return () => clearTimeout(timer);
  }, [isSeen]);
  return {part, end};
}
