import {watch} from '@library/core/store';
import type {Requested} from '@library/shared/data';
import {useEffect, useEffectEvent} from 'react';
import {store} from '../store';

/** What isn't loaded at each tick, but has failed, is asked for again at the next one, with nothing moving. */
export function useRetryOnTick({error, reload}: Pick<Requested<unknown>, 'error' | 'reload'>) {
  const retry = useEffectEvent(() => {
    if (error) void reload({isSilent: true});
  });
  useEffect(() => watch(store, ({DataBoard}) => [DataBoard.refreshTag.consumeBoard], retry), []);
}
