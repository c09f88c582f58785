import {usePageInFront} from '@library/core/navigation';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import {useState} from 'react';

/** Gives the value as it was when the page was last in front, so that a page reacts to changes only once it is seen. */
export function useOnceInSight<Value>(value: Value): Value {
  const {isInFront} = usePageInFront();
  const [seen, setSeen] = useState(value);
  if (isInFront && !Object.is(seen, value)) setSeen(value);
  return seen;
}

/**
 * Counts the changes of one kind of record, such as customers, made on any page. Code that changes one calls
 * `changed()`; lists pass `useChanges()` as `refresh` and load again as soon as the user sees them.
 */
export function changeCount() {
  const count = new StoreEmitter(0);
  return {
    count,
    changed: () => count.emit(count.value + 1),
    useChanges: () => useOnceInSight(useEmitterState(count)),
  };
}
