import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {fetch} from '../../api/gateway';
import {dailyGateway} from '../api';
import type {DailyReportModule} from '../model/types';

const PAUSE = 2000;
const NEXT_TRY = 10_000;

/** Who writes, and about which day. */
export type DraftOf = {readonly employeeId: number | undefined; readonly reportDate: string};

type Draft = DraftOf & {
  readonly getModules: () => readonly DailyReportModule[];
  /** The report itself is on its way. */
  isHeld?: boolean;
};
const keyOf = ({employeeId, reportDate}: DraftOf) => `${employeeId} ${reportDate}`;

/** What is written but not stored yet. It outlives its page, and goes when the back end has it. */
const unsaved = new Map<string, Draft>();

/** How it ended each time that a draft was to be stored. */
export const draftOutcomes = new StoreEmitter<(DraftOf & {savedAt?: Date}) | undefined>(undefined);

let timer: ReturnType<typeof setTimeout> | undefined;
function saveIn(pause: number) {
  clearTimeout(timer);
  timer = setTimeout(() => void saveDrafts(), pause);
}

async function saveUnsaved() {
  for (const [key, draft] of unsaved) {
    const isNewest = () => unsaved.get(key) === draft;
    if (!isNewest() || draft.isHeld) continue;
    const {employeeId, reportDate, getModules} = draft;
    const data = {report_date: reportDate, modules: getModules()};
    const isSaved = !!(await fetch(dailyGateway.saveDraft, {data}, {customMessage: true}));
    // What is written since then has a pause of its own.
    if (!isNewest()) continue;
    if (isSaved) unsaved.delete(key);
    else saveIn(NEXT_TRY);
    draftOutcomes.emit({employeeId, reportDate, ...(isSaved && {savedAt: new Date()})});
  }
}

let last = Promise.resolve();

/** One after the other, so that no older text replaces a newer one. */
export function saveDrafts(): Promise<void> {
  clearTimeout(timer);
  // One that went wrong holds up none after it.
  last = last.then(saveUnsaved, saveUnsaved);
  return last;
}

export function keepDraft(draft: Draft) {
  unsaved.set(keyOf(draft), draft);
  saveIn(PAUSE);
}

export const unsavedModules = (of: DraftOf) => unsaved.get(keyOf(of))?.getModules();

/** While the report itself is on its way. What it gives is told how that has ended. */
export function holdDraft(of: DraftOf) {
  const draft = unsaved.get(keyOf(of));
  if (draft) draft.isHeld = true;
  return (isSubmitted: boolean) => {
    if (!draft) return;
    draft.isHeld = false;
    if (!isSubmitted) void saveDrafts();
    else if (unsaved.get(keyOf(of)) === draft) unsaved.delete(keyOf(of));
  };
}

onUserReset(() => {
  clearTimeout(timer);
  unsaved.clear();
  draftOutcomes.emit(undefined);
  last = Promise.resolve();
});
