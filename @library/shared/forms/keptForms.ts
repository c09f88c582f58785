import {isRecord} from '@library/core/isRecord';
import {useStillCheck} from '@library/core/navigation';
import {rememberUser} from '@library/core/userReset';
import type {Sending, SendingMemory} from '@library/shared/http';
import {useCallback, useEffect, useRef, useState} from 'react';
import {Toast} from 'vantel';
import {isoDay, sameContent} from 'vantel/inner';
import {createForm, useFormValue} from './createForm';
import {type Fits, isSection} from './fits';
import type {FormModel, FormOptions} from './formModel';
import {keptTexts} from './keptTexts';

type Fields = Readonly<Record<string, unknown>>;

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
   * Values that colleagues may change, too. If they have done so since, theirs are used. Lists always belong to these.
   */
  shared?: readonly NameIn<Values>[];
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
  /** The former values of lists and of what else is `shared`. */
  readonly before: Fields;
  /** The request that was sent and has no answer yet. */
  readonly sending?: Sending<unknown[]> | undefined;
};

const LONGEST = 7;
const isoDayBefore = (days: number) => isoDay(new Date(Date.now() - days * 24 * 3_600_000));

const isKnown = (value: unknown) => value !== undefined && value !== null;

/** The value as it comes back from the storage, without fields that have no value. */
const stored = (value: unknown): unknown => JSON.parse(JSON.stringify(value ?? null));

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
 * Keeps what the user has filled in and not saved. He finds it again if his session ended or the app was closed. If he
 * leaves the form himself, it is forgotten, unless it is being sent: then it stays until the request has succeeded.
 */
export function keptForms<Values extends object>({
  key,
  fits,
  together = [],
  shared = [],
  isForToday = () => false,
  inner = [],
}: Kept<Values>) {
  const fitOf = (name: string) => (Object.hasOwn(fits, name) ? fits[name as keyof Values] : null);
  const groups = together as readonly (readonly string[])[];
  const isShared = (path: string, value: unknown) =>
    Array.isArray(value) || (shared as readonly string[]).includes(path);

  /** All values in one record, those of sections as "section/field". */
  const flat = (values: object): Fields =>
    Object.fromEntries(
      Object.entries(values).flatMap(([name, value]) =>
        fitOf(name) === isSection && isRecord(value)
          ? Object.entries(value).map(([field, own]) => [`${name}/${field}`, own])
          : [[name, value]],
      ),
    );
  function unflat(fields: Fields, start: Values): Partial<Values> {
    const values: Record<string, unknown> = {};
    for (const [path, value] of Object.entries(fields)) {
      const [name = '', field] = path.split('/');
      values[name] =
        field === undefined
          ? value
          : {...((values[name] ?? start[name as keyof Values]) as object), [field]: value};
    }
    return values as Partial<Values>;
  }
  const isFitting = ([path, value]: [string, unknown]) => {
    const fit = fitOf(path.split('/')[0] as string);
    return !!fit && (value === null || path.includes('/') || fit(value));
  };

  const {ready, get, names, keep} = keptTexts<Stored>({
    key,
    version: 1,
    read(text) {
      const {day, changes, before, sending} = isRecord(text) ? text : {};
      if (typeof day !== 'string' || day < isoDayBefore(LONGEST) || !isRecord(changes)) return undefined;
      return {
        day,
        changes: Object.fromEntries(Object.entries(flat(changes)).filter(isFitting)),
        before: isRecord(before) ? before : {},
        sending: sendingOf(sending),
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
    const {changes = {}, before = {}} = current(name) ?? {};
    const present = flat(start);
    const isPresent = (value: unknown, path: string) => sameContent(stored(value), stored(present[path]));
    const isNewer = (path: string) =>
      Object.hasOwn(before, path) && !isPresent(before[path], path) && !isPresent(changes[path], path);
    const holds = (path: string) =>
      Object.hasOwn(changes, path) && canFollow(changes[path], present[path]) && !isNewer(path);
    const paths = Object.keys(changes).filter(path =>
      groups.every(group => !group.includes(path) || group.every(holds)),
    );
    return {
      changes: Object.fromEntries(paths.filter(holds).map(path => [path, changes[path] ?? undefined])),
      isOvertaken: paths.some(isNewer),
    };
  }

  function store(name: string, {changes, before, sending}: Omit<Stored, 'day'>) {
    const isEmpty = Object.keys(changes).length === 0 && !sending;
    keep(name, isEmpty ? undefined : {day: today(), changes, before, sending});
  }

  /** The names of the forms on the screen. After a form was closed, an answer to its request changes nothing here. */
  const open = new Set<string>();

  return {
    ready,
    /** The kept changes for a form with these initial values. */
    changesOf: (name: string, start: Values) => unflat(holding(name, start).changes, start),
    /** Whether a colleague has changed the same values since. Then his are used. */
    isOvertaken: (name: string, start: Values) => holding(name, start).isOvertaken,
    forget(name: string) {
      const isOnTop = (one: string) => one.startsWith(`${name}/`) && get(one) !== undefined;
      for (const one of [name, ...names().filter(isOnTop)]) keep(one, undefined);
      for (const forms of inner) forms.forget(name);
    },
    /** Keeps only the changed values, because the others may be different by the time they are read. */
    keep(name: string, values: Values, start: Values) {
      const [now, then] = [flat(values), flat(start)];
      const isChanged = (path: string) => path in now !== path in then || !sameContent(now[path], then[path]);
      const paths = new Set([
        ...Object.keys({...then, ...now}).filter(isChanged),
        ...groups.filter(group => group.some(isChanged)).flat(),
      ]);
      const changes = [...paths].map((path): [string, unknown] => [path, now[path] ?? null]);
      const before = [...paths].map((path): [string, unknown] => [path, then[path] ?? null]);
      store(name, {
        changes: Object.fromEntries(changes.filter(isFitting)),
        before: Object.fromEntries(before.filter(([path, value]) => isShared(path, value))),
        sending: current(name)?.sending,
      });
    },
    /** Marks the form as open until the result is called. */
    show(name: string) {
      open.add(name);
      return () => void open.delete(name);
    },
    /**
     * The memory for `surely`. It outlives the app, so that a request without an answer is still known, and is
     * forgotten with the form.
     */
    sending: <Sent extends unknown[]>(name: string): SendingMemory<Sent> => ({
      get: () => current(name)?.sending as Sending<Sent> | undefined,
      set(sending) {
        const {changes = {}, before = {}} = get(name) ?? {};
        if (open.has(name)) store(name, {changes, before, sending});
      },
    }),
  };
}

const OVERTAKEN = '部分内容已被他人更新，请核对后重新填写';

export type KeptForms<Values extends object> = ReturnType<typeof keptForms<Values>>;

/** Keeps the user's changes of a form from now on, until the result is called. */
export function keepForm<Values extends object>(
  forms: KeptForms<Values>,
  name: string,
  form: FormModel<Values>,
  start: () => Values,
) {
  let last = form.values();
  return form.subscribe(() => {
    const values = form.values();
    if (values === last) return;
    last = values;
    if (form.isTouched()) forms.keep(name, values, start());
  });
}

/**
 * A form whose values outlive the session and the app. `name` contains the record's id, so that the values don't appear
 * for another one. The page has to call `forget` after a successful save, even if the user has left it meanwhile.
 *
 *     const [form, forget] = useKeptForm(visits, `new ${merchantId}`, emptyVisit);
 */
export function useKeptForm<Values extends object>(
  forms: KeptForms<Values>,
  name: string,
  start: Values,
  options?: FormOptions,
): readonly [form: FormModel<Values>, forget: () => void] {
  const [form] = useState(() => {
    const made = createForm(start, options);
    made.set(forms.changesOf(name, start));
    return made;
  });
  // The values at the beginning or after the last save.
  const before = useRef(start);
  const isBeingSent = useStillCheck();

  useEffect(() => {
    const isSameUser = rememberUser();
    const stop = keepForm(forms, name, form, () => before.current);
    const takeUp = () => {
      if (!isSameUser()) return;
      // Text that the user has typed meanwhile is newer than the kept one.
      if (!form.isTouched()) form.set(forms.changesOf(name, before.current));
      if (forms.isOvertaken(name, before.current)) Toast.info(OVERTAKEN);
    };
    void forms.ready().then(takeUp);
    const hide = forms.show(name);
    return () => {
      stop();
      hide();
      // Not when the session has ended, which also closes the page, nor while the form is being sent, which may fail.
      if (isSameUser() && !isBeingSent()) forms.forget(name);
    };
  }, [form, forms, name, isBeingSent]);
  const forget = useCallback(() => {
    before.current = form.values();
    forms.forget(name);
  }, [form, forms, name]);
  return [form, forget];
}

const all = <Values>(values: Values) => values;

/** The same for a page that holds its values itself: `const [values, change, forget] = useKept(…)`. */
export function useKept<Values extends object>(forms: KeptForms<Values>, name: string, start: Values) {
  const [form, forget] = useKeptForm(forms, name, start);
  const change = useCallback(
    (changes: Partial<Values> | ((now: Values) => Partial<Values>)) =>
      form.set(typeof changes === 'function' ? changes(form.values()) : changes),
    [form],
  );
  return [useFormValue(form, all), change, forget] as const;
}
