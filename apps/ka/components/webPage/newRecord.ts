import type {NavState} from '@library/core/navigation';
import {useHostSelector} from '@library/core/store';
import {changeCount} from '@library/shared/data';
import {useUpdateEffect} from '../../hooks/effects';

/** Whether the latest move was the way back from a saved follow-up record, also one between pages above this one. */
export const useIsNewRecord = () =>
  !!useHostSelector(state => (state as {nav: NavState}).nav).params['followRecordReload'];

const {changed: followRecordsChanged, useChanges} = changeCount();
export {followRecordsChanged};

/** Tells once the user is back of follow-up records that were saved, or may be. */
export function useNewRecord(onNewRecord: () => unknown) {
  useUpdateEffect(() => void onNewRecord(), [useChanges()]);
}
