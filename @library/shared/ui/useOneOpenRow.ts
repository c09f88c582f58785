import {useRef} from 'react';
import type {SwipeRowHandle} from 'vantel';

/** For a list whose rows uncover actions: the row that is being opened closes the one before. */
export function useOneOpenRow() {
  const open = useRef<SwipeRowHandle>(null);
  return (row: SwipeRowHandle | null) => {
    if (open.current !== row) open.current?.closeRow();
    open.current = row;
  };
}
