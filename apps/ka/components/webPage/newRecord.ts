import type {NavState} from '@library/core/navigation';
import {useHostSelector} from '@library/core/store';
import {useEffect, useEffectEvent} from 'react';

/** Also a move between pages above this one, of which `useNav` would say nothing. */
const useLatestMove = () => useHostSelector(state => (state as {nav: NavState}).nav);

const isFromNewRecord = ({params}: NavState) => !!params['followRecordReload'];

/** Whether the latest move was the way back from a saved follow-up record. */
export const useIsNewRecord = () => isFromNewRecord(useLatestMove());

/** Tells of each way back from a saved follow-up record once. */
export function useNewRecord(onNewRecord: () => void) {
  const move = useLatestMove();
  const tell = useEffectEvent((latest: NavState) => {
    if (isFromNewRecord(latest)) onNewRecord();
  });
  useEffect(() => tell(move), [move]);
}
