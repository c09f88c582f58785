import {useEffect, useRef, useState} from 'react';
import {usePageInFront} from './pageContext';

/** For the way on from a page that has done its work: under one that was opened meanwhile it waits. */
export function useOnceInFront() {
  const {isInFront} = usePageInFront();
  const [move, setMove] = useState<{run: () => void}>();
  const done = useRef<typeof move>(undefined);
  useEffect(() => {
    if (!move || !isInFront || done.current === move) return;
    done.current = move;
    move.run();
  }, [move, isInFront]);
  return (run: () => void) => setMove({run});
}
