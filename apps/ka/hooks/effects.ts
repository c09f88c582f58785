import {useDeepEffect} from '@library/shared/data';
import {type DependencyList, type EffectCallback, useEffect, useEffectEvent, useRef} from 'react';

/** Runs once, after the first drawing. */
export function useMount(run: () => void) {
  const runOnce = useEffectEvent(run);
  useEffect(() => runOnce(), []);
}

/** An effect that doesn't run at first, only when a dependency changes. */
export function useUpdateEffect(effect: EffectCallback, dependencies: DependencyList) {
  const isFirst = useRef(true);
  useDeepEffect(() => {
    if (!isFirst.current) return effect();
    isFirst.current = false;
    return undefined;
  }, dependencies);
}
