import {usePageInFront} from '@library/core/navigation';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import {useState} from 'react';

/** Follows a value while the page is in front: what changes under another page counts once the user is back. */
export function useOnceInSight<Value>(value: Value): Value {
  const {isInFront} = usePageInFront();
  const [seen, setSeen] = useState(value);
  if (isInFront && !Object.is(seen, value)) setSeen(value);
  return seen;
}

/**
 * How often something was changed, from whatever page. Who changes it calls `changed()`; lists of it put
 * `useChanges()` into `refresh`, and load again as soon as the user sees them.
 */
export function changeCount() {
  const count = new StoreEmitter(0);
  return {
    count,
    changed: () => count.emit(count.value + 1),
    useChanges: () => useOnceInSight(useEmitterState(count)),
  };
}
