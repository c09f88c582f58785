import {pauseAfterTyping} from '@platform/components/textFields';
import {useEffect, useState} from 'react';

/**
 * The value as it was when it last stayed the same for `pause` milliseconds, for values that change with each
 * keystroke.
 */
export function useSettled<Value>(value: Value, pause: number): Value | undefined {
  const [settled, setSettled] = useState<{value: Value}>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled({value}), pauseAfterTyping(pause));
    return () => clearTimeout(timer);
  }, [value, pause]);
  return settled?.value;
}
