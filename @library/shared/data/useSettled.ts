import {useEffect, useState} from 'react';

/** A value that the user is still changing, as it was when it last stood still for so many milliseconds. */
export function useSettled<Value>(value: Value, pause: number): Value | undefined {
  const [settled, setSettled] = useState<{value: Value}>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled({value}), pause);
    return () => clearTimeout(timer);
  }, [value, pause]);
  return settled?.value;
}
