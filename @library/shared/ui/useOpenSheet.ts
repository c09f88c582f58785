import {getCurrentRoute, type NavState} from '@library/core/navigation';
import {context} from '@library/core/store';
import {useContext, useEffect, useEffectEvent} from 'react';

/** What is open over the page closes when another page comes: it would cover that. */
export function useOpenSheet(isOpen: boolean, close: () => void) {
  const store = useContext(context)?.store;
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen || !store) return;
    const shown = () => getCurrentRoute((store.getState() as {nav: NavState}).nav).id;
    const own = shown();
    return store.subscribe(() => {
      if (shown() !== own) leave();
    });
  }, [isOpen, store]);
}
