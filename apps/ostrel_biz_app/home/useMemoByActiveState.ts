import {useState} from 'react';
import {sameContent} from 'vantel/inner';

/** Follows `value` only while `active` is true, so that nothing changes under something that is open. */
export function useMemoByActiveState<Value>(value: Value, active: boolean): Value {
  const [kept, keep] = useState(value);
  if (!active || sameContent(kept, value)) return kept;
  keep(value);
  return value;
}
