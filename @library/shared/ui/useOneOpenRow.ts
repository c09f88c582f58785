import {useRef} from 'react';
import type {SwipeRowHandle} from 'vantel';

/** For lists whose rows can be swiped to show actions: opening a row closes the one that was open. */
export function useOneOpenRow() {
  const open = useRef<SwipeRowHandle>(null);
  return (row: SwipeRowHandle | null) => {
    if (open.current !== row) open.current?.closeRow();
    open.current = row;
  };
}
