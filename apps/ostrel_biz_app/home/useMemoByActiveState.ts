import {useState} from 'react';
import {sameContent} from 'vantel/inner';

/** The value while `active`; else the last one of that time, so that nothing moves under something that is open. */
export function useMemoByActiveState<Value>(value: Value, active: boolean): Value {
  const [kept, keep] = useState(value);
  if (!active || sameContent(kept, value)) return kept;
  keep(value);
  return value;
}
