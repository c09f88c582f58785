import {type DependencyList, type EffectCallback, useEffect, useEffectEvent, useState} from 'react';
import {sameContent} from 'vantel/inner';

/** The same object for as long as the value's content is the same. */
export function useDeepCompareMemo<Value>(value: Value): Value {
  const [kept, setKept] = useState(value);
  if (sameContent(kept, value)) return kept;
  setKept(value);
  return value;
}

/** An effect that runs again only when the content of its dependencies changes. */
export function useDeepEffect(effect: EffectCallback, dependencies: DependencyList) {
  const kept = useDeepCompareMemo(dependencies);
  const run = useEffectEvent((_said: DependencyList) => effect());
  useEffect(() => run(kept), [kept]);
}
