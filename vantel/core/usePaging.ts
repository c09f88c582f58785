import {useCallback, useEffect, useEffectEvent, useLayoutEffect, useState, useSyncExternalStore} from 'react';
import {useFailedLoad} from './failedLoads';
import {LoadingStatus, type Paged, Paging, type PagingSource} from './paging';

/** The paging of a list on the page; what answers after the list has gone is ignored. */
export function usePaging<Row>(
  source: PagingSource<Row>,
  isInitialFetch = true,
  /** One that the page itself loads. */
  given?: Paging<Row>,
  /** Loading, too, where the page asks for the first rows as soon as it stands: it is painted before it hears of that. */
  status = isInitialFetch ? LoadingStatus.Loading : LoadingStatus.Loaded,
): Paged<Row> & {paging: Paging<Row>} {
  const [own] = useState(() => new Paging<Row>(source, {status}));
  const paging = given ?? own;
  useLayoutEffect(() => own.follow(source));
  const begin = useEffectEvent(() => {
    if (isInitialFetch && !given) void own.startOver();
  });
  useEffect(() => {
    begin();
    return () => own.stop();
  }, [own]);
  const state = useSyncExternalStore(paging.subscribe, paging.getState);
  useFailedLoad(state.status === LoadingStatus.LoadedFailure, () => paging.retry());
  return {...state, paging};
}

/**
 * Does something once the page stands as it was last told to. A page changes its filter and reloads the list in
 * one breath, and the reload must ask with the new filter.
 */
export function useAfterCommit(): (action: () => void) => void {
  const [wish, setWish] = useState<{action: () => void}>();
  useEffect(() => wish?.action(), [wish]);
  return useCallback(action => setWish({action}), []);
}
