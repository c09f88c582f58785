import {useContext, useEffect, useEffectEvent} from 'react';
import {context} from '../store/connect';
import {PageContext} from './pageContext';
import {getCurrentRoute} from './routeState';
import type {NavState} from './types';

/**
 * What is open over the page closes when another page comes, and what opens late doesn't open over another one: it
 * would cover that.
 */
export function useOpenSheet(isOpen: boolean, close: () => void) {
  const store = useContext(context)?.store;
  const page = useContext(PageContext)?.id;
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen || !store) return;
    const shown = () => getCurrentRoute((store.getState() as {nav: NavState}).nav).id;
    const own = page ?? shown();
    if (shown() !== own) return leave();
    return store.subscribe(() => {
      if (shown() !== own) leave();
    });
  }, [isOpen, store, page]);
}
