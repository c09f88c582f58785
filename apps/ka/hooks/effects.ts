import {useDeepEffect} from '@library/shared/data';
import {type DependencyList, type EffectCallback, useEffect, useEffectEvent, useRef} from 'react';

/** Once, after the first drawing. */
export function useMount(run: () => void) {
  const runOnce = useEffectEvent(run);
  useEffect(() => runOnce(), []);
}

/** At each change of what it depends on, but not at first. */
export function useUpdateEffect(effect: EffectCallback, dependencies: DependencyList) {
  const isFirst = useRef(true);
  useDeepEffect(() => {
    if (!isFirst.current) return effect();
    isFirst.current = false;
    return undefined;
  }, dependencies);
}
