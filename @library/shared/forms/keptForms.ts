import {isRecord} from '@library/core/isRecord';
import {onUserReset, rememberUser} from '@library/core/userReset';
import type {Sending} from '@library/shared/http';
import {isoDay, sameContent} from 'vantel/inner';
import {type Fits, isSection} from './fits';
import type {FormModel} from './formModel';
import {keptTexts} from './keptTexts';
import {type Fields, ownChanges} from './ownChanges';

/** The path of a field in a section: "base/name". */
type FieldIn<Values> = {
  [Name in keyof Values & string]-?: NonNullable<Values[Name]> extends readonly unknown[] | string | number
    ? never
    : `${Name}/${keyof NonNullable<Values[Name]> & string}`;
}[keyof Values & string];

type NameIn<Values> = (keyof Values & string) | FieldIn<Values>;

type Kept<Values> = {
  /** The key in the app's storage. */
  key: string;
  fits: Fits<Values>;
  /** Groups of values, or of fields in sections, that only make sense together: if one is changed, all are kept. */
  together?: readonly (readonly NameIn<Values>[])[];
  /**
   * Whether colleagues may change the same record. Values that they have changed since are theirs then, which the user is
   * told. Otherwise that only holds for lists.
   */
  isShared?: boolean;
  /**
   * Whether the form with this name is dropped on the next day, because its photos and remarks belong to the place of
   * that day.
   */
  isForToday?: (name: string) => boolean;
  /** The forms of pages above this one. They are kept under its name, as "7" or "7/contact", and forgotten with it. */
  inner?: readonly {forget: (name: string) => void}[];
};

type Stored = {
  readonly day: string;
  /** The changed values by their paths; null for an emptied one. */
  readonly changes: Fields;
  /** The former values of lists and of shared records. */
  readonly before: Fields;
  /** The changes of each try to save them. If only its answer was lost, these values are no colleague's. */
  readonly tried?: readonly Fields[] | undefined;
  /** The request that was sent and has no answer yet. */
  readonly sending?: Sending<unknown[]> | undefined;
  /** Pictures that had not been uploaded yet, and so can't be kept. */
  readonly lacking?: number | undefined;
};

const LONGEST = 7;
const isoDayBefore = (days: number) => isoDay(new Date(Date.now() - days * 24 * 3_600_000));

const isKnown = (value: unknown) => value !== undefined && value !== null;

/** The value as it comes back from storage and back ends: without fields that have no value, and with trimmed texts. */
const stored = (value: unknown): unknown =>
  JSON.parse(
    JSON.stringify(value, (_name, one) => (typeof one === 'string' ? one.trim() || undefined : one)) ??
      'null',
  );

/** Whether a kept value is of the same type as the present one, and can replace it. */
const canFollow = (value: unknown, present: unknown) =>
  !isKnown(value) ||
  !isKnown(present) ||
  (typeof value === typeof present && Array.isArray(value) === Array.isArray(present));

/** JSON has null for missing arguments of the request. */
const sendingOf = (value: unknown): Sending<unknown[]> | undefined =>
  isRecord(value) && Array.isArray(value['sent']) && Number.isFinite(value['since'])
    ? {sent: value['sent'].map(one => one ?? undefined), since: Number(value['since'])}
    : undefined;

/**
 * Keeps what the user has filled in and not saved. A form is a record, the user's own changes to it, and a phase: what
 * leaving it means follows from that.
 * - While it is open, leaving gives it up. Who is thrown out or closes the app finds it again.
 * - While it is being checked, nothing was sent: he is told, and finds it again.
 * - While it is being sent, it belongs to its request: who opens it again waits for that. Then it begins anew, or he goes
 *   on with what has failed.
 * - Without an answer, its request is remembered, and the next try asks first whether it has arrived.
 */
export function keptForms<Values extends object>({
  key,
  fits,
  together = [],
  isShared = false,
  isForToday = () => false,
  inner = [],
}: Kept<Values>) {
  const fitOf = (name: string) => (Object.hasOwn(fits, name) ? fits[name as keyof Values] : null);
  const groups = together as readonly (readonly string[])[];
  const own = ownChanges<Values>({isSection: name => fitOf(name) === isSection, together: groups});
  const isFitting = (path: string, value: unknown) => {
    const fit = fitOf(path.split('/')[0] as string);
    return !!fit && (value === null || path.includes('/') || fit(value));
  };

  const {ready, get, names, keep} = keptTexts<Stored>({
    key,
    version: 1,
    read(text) {
      const {day, changes, before, tried, sending, lacking} = isRecord(text) ? text : {};
      if (typeof day !== 'string' || day < isoDayBefore(LONGEST) || !isRecord(changes)) return undefined;
      return {
        day,
        changes: own.flat(changes),
        before: isRecord(before) ? before : {},
        tried: Array.isArray(tried) ? tried.filter(isRecord) : undefined,
        sending: sendingOf(sending),
        lacking: Number(lacking) || undefined,
      };
    },
  });
  const today = () => isoDayBefore(0);

  const current = (name: string) => {
    const kept = get(name);
    return isForToday(name) && kept?.day !== today() ? undefined : kept;
  };

  /**
   * The kept changes that are still valid for a form with these initial values, and whether a colleague has changed one
   * of them since.
   */
  function holding(name: string, start: Values): {changes: Fields; isOvertaken: boolean} {
    const {changes = {}, before = {}, tried = []} = current(name) ?? {};
    const present = own.flat(start);
    const isPresent = (value: unknown, path: string) => sameContent(stored(value), stored(present[path]));
    const isNewer = (path: string) =>
      Object.hasOwn(before, path) &&
      ![before, changes, ...tried].some(known => Object.hasOwn(known, path) && isPresent(known[path], path));
    const holds = (path: string) =>
      Object.hasOwn(changes, path) &&
      isFitting(path, changes[path]) &&
      canFollow(changes[path], present[path]) &&
      !isNewer(path);
    const paths = Object.keys(changes).filter(path =>
      groups.every(group => !group.includes(path) || group.every(holds)),
    );
    return {
      changes: Object.fromEntries(paths.filter(holds).map(path => [path, changes[path] ?? undefined])),
      isOvertaken: Object.keys(changes).some(isNewer),
    };
  }

  function change(name: string, changed: Partial<Stored>) {
    const {changes = {}, before = {}, ...rest} = {...current(name), ...changed};
    const isEmpty = Object.keys(changes).length === 0 && !rest.sending && !rest.lacking;
    keep(name, isEmpty ? undefined : {...rest, changes, before, day: today()});
  }

  /** The forms that are being sent though their pages have gone, with promises of whether they are saved. */
  const onTheWay = new Map<string, Promise<boolean>>();
  /** When the forms were left that were saved after their pages had gone, and when that was done. */
  const savedLate = new Map<string, {left: number; saved: number}>();
  onUserReset(() => {
    onTheWay.clear();
    savedLate.clear();
  });
  const forms = {
    ready,
    over: own.over,
    /** The kept changes for a form with these initial values. */
    changesOf: (name: string, start: Values) => own.unflat(holding(name, start).changes, start),
    /** Whether a colleague has changed the same values since. Then his are used. */
    isOvertaken: (name: string, start: Values) => holding(name, start).isOvertaken,
    /** The number of pictures that are missing, because they had not been uploaded yet. */
    lackingOf: (name: string) => current(name)?.lacking ?? 0,
    forget(name: string) {
      const isOnTop = (one: string) => one.startsWith(`${name}/`) && get(one) !== undefined;
      for (const one of [name, ...names().filter(isOnTop)]) keep(one, undefined);
      for (const other of inner) other.forget(name);
    },
    /** Keeps only the changed values, because the others may be different by the time they are read. */
    keep(name: string, values: Values, start: Values) {
      const changes = Object.entries(own.changesIn(values, start)).map(([path, value]) => [
        path,
        value ?? null,
      ]);
      const then = own.flat(start);
      const before = changes.map(([path]) => [path, then[path as string] ?? null]);
      change(name, {
        changes: Object.fromEntries(changes.filter(([path, value]) => isFitting(path as string, value))),
        before: Object.fromEntries(before.filter(([, value]) => isShared || Array.isArray(value))),
      });
    },
    /** Remembers that the kept changes are being saved. */
    tryToSave(name: string) {
      const {changes, tried = []} = current(name) ?? {};
      if (changes) change(name, {tried: [...tried, changes]});
    },
    /** Remembers how many pictures aren't uploaded yet. */
    lack(name: string, lacking: number) {
      if (lacking !== forms.lackingOf(name)) change(name, {lacking: lacking || undefined});
    },
    /** Leaves a form to its request. The result tells at its end whether the form is saved. */
    leaveToRequest(name: string, sent: Promise<void>, isSaved: () => boolean): Promise<boolean> {
      const left = Date.now();
      const end = async () => {
        await sent;
        // The page forgets a saved form right after the request.
        await new Promise(resolve => setTimeout(resolve));
        onTheWay.delete(name);
        if (isSaved()) savedLate.set(name, {left, saved: Date.now()});
        return isSaved();
      };
      const ended = end();
      onTheWay.set(name, ended);
      return ended;
    },
    /** The request that sends the form of this name, whose page has gone. It ends with whether the form is saved. */
    untilSent: (name: string) => onTheWay.get(name),
    /** Whether the form was still being sent when a page was opened at this time, and has been saved since. */
    isSavedSince(name: string, opened: number) {
      const {left = 0, saved = 0} = savedLate.get(name) ?? {};
      return left <= opened && opened < saved;
    },
    sendingOf: (name: string) => current(name)?.sending,
    /** Remembers a request without an answer, or that it has one. */
    send: (name: string, sending: Sending<unknown[]> | undefined) => change(name, {sending}),
  };
  return forms;
}

export type KeptForms<Values extends object> = ReturnType<typeof keptForms<Values>>;

/** Keeps the user's changes of a form from now on, until the result is called. */
export function keepForm<Values extends object>(
  forms: KeptForms<Values>,
  name: string,
  form: FormModel<Values>,
  start: () => Values,
) {
  const isSameUser = rememberUser();
  let last = form.values();
  return form.subscribe(() => {
    const values = form.values();
    if (values === last || !isSameUser()) return;
    last = values;
    if (form.isTouched()) forms.keep(name, values, start());
  });
}
