import {useCallback, useEffect, useEffectEvent, useLayoutEffect, useState, useSyncExternalStore} from 'react';
import {useFailedLoad} from './failedLoads';
import {LoadingStatus, type Paged, Paging, type PagingSource} from './paging';

export type PagingStart<Row> = Partial<Paged<Row>> & {
  /** Asks for the first page as soon as the component is there. */
  isInitialFetch?: boolean;
};

/** The paging of a component. Answers that come after the component has gone are ignored. */
export function usePaging<Row>(
  source: PagingSource<Row>,
  {isInitialFetch = false, ...start}: PagingStart<Row> = {},
): Paging<Row> {
  const [paging] = useState(
    () => new Paging<Row>(source, {...(isInitialFetch && {status: LoadingStatus.Loading}), ...start}),
  );
  useLayoutEffect(() => paging.follow(source));
  const begin = useEffectEvent(() => void (isInitialFetch && paging.startOver()));
  useEffect(() => {
    begin();
    return () => paging.stop();
  }, [paging]);
  return paging;
}

/** What a paging has loaded so far. What has failed is tried again when the network is back. */
export function usePaged<Row>(paging: Paging<Row>): Paged<Row> {
  const state = useSyncExternalStore(paging.subscribe, paging.getState);
  useFailedLoad(state.status === LoadingStatus.LoadedFailure, () => void paging.retry({isQuiet: true}));
  return state;
}

/**
 * Gives a function that runs an action after the next drawing. When a page changes its filter and reloads the list at
 * once, the request then has the new filter.
 */
export function useAfterCommit(): (action: () => void) => void {
  const [wish, setWish] = useState<{action: () => void}>();
  useEffect(() => wish?.action(), [wish]);
  return useCallback(action => setWish({action}), []);
}
