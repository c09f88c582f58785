import {useEffect, useState} from 'react';
import {AppState} from 'react-native';
import {
  type DraftOf,
  draftOutcomes,
  findSentReport,
  forgetDraft,
  hasChanges,
  holdDraft,
  keepDraft,
  saveDrafts,
  storedReport,
} from './drafts';

/** Keeps what is written but not submitted: after each pause, and when the user turns to something else. */
export function useDraft({employeeId, reportDate}: DraftOf) {
  const [outcome, setOutcome] = useState<typeof draftOutcomes.value>();
  useEffect(() => {
    const unsubscribe = draftOutcomes.subscribe(setOutcome);
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') void saveDrafts();
    });
    return () => {
      unsubscribe();
      subscription.remove();
      void saveDrafts();
    };
  }, []);

  const of = {employeeId, reportDate};
  const isOwn = outcome?.employeeId === employeeId && outcome?.reportDate === reportDate;
  return {
    savedAt: isOwn ? outcome?.savedAt : undefined,
    /** The last try to store the draft has failed; another one follows. */
    hasFailed: isOwn && !outcome?.savedAt,
    findSent: () => findSentReport(of),
    findStored: () => storedReport(of),
    save: saveDrafts,
    keep: (written: Parameters<typeof keepDraft>[1]) => keepDraft(of, written),
    hasChanges: () => hasChanges(of),
    forget: () => forgetDraft(of),
    hold: () => holdDraft(of),
  };
}
