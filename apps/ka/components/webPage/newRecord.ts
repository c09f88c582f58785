import type {NavState} from '@library/core/navigation';
import {StoreEmitter, useHostSelector} from '@library/core/store';
import {useEffect, useEffectEvent} from 'react';

/** Also a move between pages above this one, of which `useNav` would say nothing. */
const useLatestMove = () => useHostSelector(state => (state as {nav: NavState}).nav);

const isFromNewRecord = ({params}: NavState) => !!params['followRecordReload'];

/** Whether the latest move was the way back from a saved follow-up record. */
export const useIsNewRecord = () => isFromNewRecord(useLatestMove());

/** A form that the user has left before its record was saved leads nobody back: it says so here. */
const lateRecords = new StoreEmitter<void>(undefined);
export const tellOfLateRecord = () => lateRecords.emit();

export function useLateRecord(onLateRecord: () => void) {
  const tell = useEffectEvent(onLateRecord);
  useEffect(() => lateRecords.subscribe(() => tell()), []);
}

/** Tells of each saved follow-up record once. */
export function useNewRecord(onNewRecord: () => void) {
  useLateRecord(onNewRecord);
  const move = useLatestMove();
  const tell = useEffectEvent((latest: NavState) => {
    if (isFromNewRecord(latest)) onNewRecord();
  });
  useEffect(() => tell(move), [move]);
}
