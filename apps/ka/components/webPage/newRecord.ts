import type {NavState} from '@library/core/navigation';
import {useHostSelector} from '@library/core/store';
import {changeCount} from '@library/shared/data';
import {useUpdateEffect} from '../../hooks/effects';

/** Whether the latest move was the way back from a saved follow-up record, also one between pages above this one. */
export const useIsNewRecord = () =>
  !!useHostSelector(state => (state as {nav: NavState}).nav).params['followRecordReload'];

const {changed: followRecordsChanged, useChanges} = changeCount();
export {followRecordsChanged};

/** Calls `onNewRecord` when the user returns after follow-up records were saved, or may have been. */
export function useNewRecord(onNewRecord: () => unknown) {
  useUpdateEffect(() => void onNewRecord(), [useChanges()]);
}
