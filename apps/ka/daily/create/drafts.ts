import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';
import {StoreEmitter} from '@library/core/store';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {isId, keptTexts} from '@library/shared/forms';
import {fetch} from '../../api/gateway';
import {dailyGateway, dailyReportApi} from '../api';
import {readReceivers} from '../model/receivers';
import type {DailyReportModule, DailyReportReceivers} from '../model/types';

const PAUSE = 2000;
const NEXT_TRY = 10_000;

/** Who writes, and about which day. */
export type DraftOf = {readonly employeeId: number | undefined; readonly reportDate: string};

/** What is written about a day and not submitted. */
export type Draft = {
  /** Missing once the back end has them. */
  readonly modules?: readonly DailyReportModule[];
  /** Whom the user has chosen: the back end keeps them with reports only. */
  readonly receivers?: DailyReportReceivers;
  /** Of the report that is changed by this: then it is no draft for the back end. */
  readonly reportId?: Id;
  /** It was sent, and no answer has told whether it has arrived. */
  readonly isSent?: boolean;
  /** Then the sections stay here, too: a report that is still on its way would hide the back end's draft. */
  readonly isStored?: boolean;
};

const keyOf = ({employeeId, reportDate}: DraftOf) => `${employeeId} ${reportDate}`;

const isCard = (card: unknown) =>
  isRecord(card) && typeof card['card_type'] === 'string' && isRecord(card['data']);
const isModule = (module: unknown) =>
  isRecord(module) && Array.isArray(module['cards']) && module['cards'].every(isCard);
const isListOf = (list: unknown, isItem: (item: unknown) => boolean) =>
  Array.isArray(list) && list.every(isItem);

function readDraft(stored: unknown): Draft | undefined {
  if (!isRecord(stored)) return undefined;
  const {modules, receivers, reportId, isSent, isStored} = stored;
  return {
    ...(isListOf(modules, isModule) && {modules: modules as readonly DailyReportModule[]}),
    ...(isRecord(receivers) &&
      Object.values(receivers).every(list => isListOf(list, isRecord)) && {
        receivers: readReceivers(receivers),
      }),
    ...(isId(reportId) && {reportId}),
    ...(isSent === true && {isSent}),
    ...(isStored === true && {isStored}),
  };
}

const drafts = keptTexts<Draft>({key: 'KA_DAILY_REPORTS', version: 1, read: readDraft});

/** Those that the back end is to get. */
const waiting = new Map<string, DraftOf>();
const beingSubmitted = new Set<string>();

type Outcome = {
  readonly savedAt?: Date;
  /** The report itself has arrived, though no answer told so. */
  readonly reportId?: Id;
};
/** How it ended each time that a draft was to be stored. */
export const draftOutcomes = new StoreEmitter<(DraftOf & Outcome) | undefined>(undefined);

let timer: ReturnType<typeof setTimeout> | undefined;
function saveIn(pause: number) {
  clearTimeout(timer);
  timer = setTimeout(() => void saveDrafts(), pause);
}

function store(of: DraftOf) {
  waiting.set(keyOf(of), of);
  saveIn(PAUSE);
}

export const draftFor = (of: DraftOf) => drafts.get(keyOf(of));

export function forgetDraft(of: DraftOf) {
  waiting.delete(keyOf(of));
  drafts.keep(keyOf(of), undefined);
}

const change = (of: DraftOf, fields: Draft) => drafts.keep(keyOf(of), {...draftFor(of), ...fields});

/** On the phone at once, and at the back end after a pause. */
export function keepDraft(of: DraftOf, written: Pick<Draft, 'modules' | 'receivers' | 'reportId'>) {
  change(of, {...written, ...(written.modules && {isStored: false})});
  if (written.modules && !draftFor(of)?.reportId) store(of);
}

/** The report that an earlier try has left at the back end after all. Rejects as long as nobody can tell. */
export async function findSentReport(of: DraftOf): Promise<Id | undefined> {
  const {reportId, isSent} = draftFor(of) ?? {};
  if (!isSent) return reportId;
  const {employeeId: creatorId, reportDate} = of;
  return (await dailyReportApi.getDailyReportDetail({creatorId, reportDate})).data?.reportId || undefined;
}

/** Gives what there is to tell. */
async function saveDraft(of: DraftOf): Promise<Outcome | undefined> {
  const draft = draftFor(of);
  const {modules, isSent, isStored} = draft ?? {};
  try {
    const reportId = await findSentReport(of);
    if (reportId) {
      waiting.delete(keyOf(of));
      if (draftFor(of)) change(of, {reportId, isSent: false});
      return {reportId};
    }
  } catch {
    return {};
  }
  const isNeeded = modules && !isStored;
  const data = {report_date: of.reportDate, modules: modules ?? []};
  const isSaved = !isNeeded || !!(await fetch(dailyGateway.saveDraft, {data}, {customMessage: true}));
  // What is written since then has a pause of its own.
  if (draftFor(of) !== draft) return undefined;
  if (!isSaved) return {};
  waiting.delete(keyOf(of));
  if (isSent) change(of, {isStored: true});
  else drafts.keep(keyOf(of), draft?.receivers && {receivers: draft.receivers});
  return isNeeded ? {savedAt: new Date()} : undefined;
}

async function saveWaiting() {
  for (const [key, of] of waiting) {
    if (beingSubmitted.has(key)) continue;
    const outcome = await saveDraft(of);
    if (!outcome) continue;
    if (!outcome.savedAt && !outcome.reportId) saveIn(NEXT_TRY);
    draftOutcomes.emit({...of, ...outcome});
  }
}

let last = Promise.resolve();

/** One after the other, so that no older text replaces a newer one. */
export function saveDrafts(): Promise<void> {
  clearTimeout(timer);
  // One that went wrong holds up none after it.
  last = last.then(saveWaiting, saveWaiting);
  return last;
}

/** What the user has written in former runs goes on its way. */
export async function restoreDrafts(employeeId: number | undefined) {
  await drafts.ready();
  for (const key of drafts.names()) {
    const [writer, reportDate = ''] = key.split(' ');
    if (writer === String(employeeId) && drafts.get(key)) store({employeeId, reportDate});
  }
}

/**
 * What the user has written about a day, once the back end has told whether it has a report of it: then only changes of
 * that one count, or what came after a try to send it.
 */
export async function takeUpDraft(of: DraftOf, reportId: Id | undefined): Promise<Draft | undefined> {
  await drafts.ready();
  const draft = draftFor(of);
  if (!draft) return undefined;
  if (!reportId) {
    change(of, {reportId: undefined});
    store(of);
    // The back end has the same, or what was written elsewhere since then.
    return draft.isStored ? {...draft, modules: undefined} : draft;
  }
  if (draft.isSent || String(draft.reportId) === String(reportId)) change(of, {reportId, isSent: false});
  else forgetDraft(of);
  return draftFor(of);
}

/** A report that is changed and not being sent: who leaves it should know that. */
export const hasChanges = (of: DraftOf) => !!draftFor(of)?.reportId && !beingSubmitted.has(keyOf(of));

/** While the report itself is on its way. What it gives is told under which id it was stored, if it was. */
export function holdDraft(of: DraftOf, reportId?: Id) {
  const key = keyOf(of);
  const sent = draftFor(of);
  const isSameUser = rememberUser();
  beingSubmitted.add(key);
  return (storedId: Id | false) => {
    if (!isSameUser()) return;
    beingSubmitted.delete(key);
    if (storedId) {
      const {modules = sent?.modules, receivers} = draftFor(of) ?? {};
      if (modules === sent?.modules && receivers === sent?.receivers) forgetDraft(of);
      else change(of, {reportId: storedId, isSent: false});
      return;
    }
    if (!reportId) {
      change(of, {isSent: true});
      waiting.set(key, of);
    }
    void saveDrafts();
  };
}

onUserReset(() => {
  clearTimeout(timer);
  waiting.clear();
  beingSubmitted.clear();
  draftOutcomes.emit(undefined);
  last = Promise.resolve();
});
