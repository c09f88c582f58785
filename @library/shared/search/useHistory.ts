import {useEffect, useState} from 'react';
import type {History} from './history';

/** The searches of a history, kept up to date with changes from other pages. */
export function useHistory<Item>(history: History<Item> | undefined): readonly Item[] {
  const [items, setItems] = useState<readonly Item[]>([]);
  useEffect(() => {
    if (!history) return;
    let hasChanged = false;
    const end = history.subscribe(next => {
      hasChanged = true;
      setItems(next);
    });
    void history.read().then(stored => hasChanged || setItems(stored));
    return () => {
      hasChanged = true;
      end();
    };
  }, [history]);
  return items;
}
