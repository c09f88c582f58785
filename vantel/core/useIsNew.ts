import {useState} from 'react';

/** Whether the value differs from that of the last drawing, for components that then take it over into their state. */
export function useIsNew<Value>(
  value: Value,
  isSame: (one: Value, other: Value) => boolean = Object.is,
): boolean {
  const [seen, setSeen] = useState(value);
  const isNew = !isSame(value, seen);
  if (isNew) setSeen(value);
  return isNew;
}
