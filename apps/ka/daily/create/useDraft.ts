import {useEffect, useMemo, useState} from 'react';
import {AppState} from 'react-native';
import {useFailedLoad} from 'vantel';
import {draftOf, type DraftOptions} from './drafts';

/** Stores what is written of a day: after each pause, and when the user turns to something else. */
export function useDraft({employeeId, reportDate}: Omit<DraftOptions, 'onTried'>) {
  const [outcome, setOutcome] = useState<{reportDate: string; savedAt: Date | undefined}>();
  const draft = useMemo(
    () => draftOf({employeeId, reportDate, onTried: savedAt => setOutcome({reportDate, savedAt})}),
    [employeeId, reportDate],
  );
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') void draft.save();
    });
    return () => {
      subscription.remove();
      void draft.save();
    };
  }, [draft]);

  const isOwn = outcome?.reportDate === reportDate;
  const hasFailed = isOwn && !outcome.savedAt;
  useFailedLoad(hasFailed, () => void draft.save());
  return {...draft, savedAt: isOwn ? outcome.savedAt : undefined, hasFailed};
}
