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

/** The fields of a section: "base/name". */
type FieldIn<Values> = {
  [Name in keyof Values & string]-?: NonNullable<Values[Name]> extends readonly unknown[] | string | number
    ? never
    : `${Name}/${keyof NonNullable<Values[Name]> & string}`;
}[keyof Values & string];

type NameIn<Values> = (keyof Values & string) | FieldIn<Values>;

type Kept<Values> = {
  /** In the app's storage. */
  key: string;
  fits: Fits<Values>;
  /** Values, or fields of sections, that say something only together: where one of them is changed, all are kept. */
  together?: readonly (readonly NameIn<Values>[])[];
  /** Beside lists, what colleagues may settle, too: where they have done so meanwhile, theirs counts. */
  shared?: readonly NameIn<Values>[];
  /** Photos and remarks from a place that the user is at say nothing of where he is the next day. */
  isForToday?: (name: string) => boolean;
  /** Forms of pages on top of this one: they are kept under its name, as "7" or "7/contact", and end with it. */
  inner?: readonly {forget: (name: string) => void}[];
};

type Stored = {
  readonly day: string;
  /** An emptied one is null. */
  readonly changes: Fields;
  /** What was there before, for lists and what else is shared. */
  readonly before: Fields;
  /** What was sent and hasn't been answered. */
  readonly sending?: Sending<unknown[]> | undefined;
};

const LONGEST = 7;
const isoDayBefore = (days: number) => isoDay(new Date(Date.now() - days * 24 * 3_600_000));

const isKnown = (value: unknown) => value !== undefined && value !== null;

/** As it is once it was stored: fields without a value are gone. */
const stored = (value: unknown): unknown => JSON.parse(JSON.stringify(value ?? null));

/** What the form has there now can only be followed by something of its kind. */
const canFollow = (value: unknown, present: unknown) =>
  !isKnown(value) ||
  !isKnown(present) ||
  (typeof value === typeof present && Array.isArray(value) === Array.isArray(present));

/** An absent one of what was sent is stored as null. */
const sendingOf = (value: unknown): Sending<unknown[]> | undefined =>
  isRecord(value) && Array.isArray(value['sent']) && Number.isFinite(value['since'])
    ? {sent: value['sent'].map(one => one ?? undefined), since: Number(value['since'])}
    : undefined;

/**
 * What the user has filled in and not saved. Who is thrown out, by an ended session or a closed app, finds it again; who
 * leaves the form gives it up, unless it is being sent: then it goes once it has arrived.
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

  /** All values beside each other, those of sections as "section/field". */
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

  /** What still holds of the changes in a form that starts with these values, and whether others have changed the same. */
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

  /** Those on the screen: what is answered after a form was left concerns it no longer. */
  const open = new Set<string>();

  return {
    ready,
    /** The changes that were kept, for a form that starts with these values. */
    changesOf: (name: string, start: Values) => unflat(holding(name, start).changes, start),
    /** Whether others have changed what the user has changed, too: then theirs is shown. */
    isOvertaken: (name: string, start: Values) => holding(name, start).isOvertaken,
    forget(name: string) {
      const isOnTop = (one: string) => one.startsWith(`${name}/`) && get(one) !== undefined;
      for (const one of [name, ...names().filter(isOnTop)]) keep(one, undefined);
      for (const forms of inner) forms.forget(name);
    },
    /** Only what was changed: all else may have another state by the time that it is read. */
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
    /** The form is on the screen, until what this gives is called. */
    show(name: string) {
      open.add(name);
      return () => void open.delete(name);
    },
    /** For `surely`: what is on its way is known after the app was closed, too, and goes with the form. */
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

/** Keeps what the user changes in a form from now on, until what this gives is called. */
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
 * A form whose values outlive the session and the app. The name holds whom it is about, so that nothing turns up at
 * another customer's. After a successful save the page calls what comes second, also when the user has left it meanwhile.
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
  // What the page began with, or has saved since.
  const before = useRef(start);
  const isBeingSent = useStillCheck();

  useEffect(() => {
    const isSameUser = rememberUser();
    const stop = keepForm(forms, name, form, () => before.current);
    const takeUp = () => {
      if (!isSameUser()) return;
      // What the user has typed meanwhile is newer.
      if (!form.isTouched()) form.set(forms.changesOf(name, before.current));
      if (forms.isOvertaken(name, before.current)) Toast.info(OVERTAKEN);
    };
    void forms.ready().then(takeUp);
    const hide = forms.show(name);
    return () => {
      stop();
      hide();
      // An ended session closes the page, too; and what is being sent may fail yet.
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
