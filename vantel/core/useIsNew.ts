import {useState} from 'react';

/** Whether the owner passes something else than at the last drawing. The place to take it over is right there. */
export function useIsNew<Value>(
  value: Value,
  isSame: (one: Value, other: Value) => boolean = Object.is,
): boolean {
  const [seen, setSeen] = useState(value);
  const isNew = !isSame(value, seen);
  if (isNew) setSeen(value);
  return isNew;
}
