import {isRecord} from '@library/core/isRecord';
import {rememberUser} from '@library/core/userReset';
import {useCallback, useEffect, useRef, useState} from 'react';
import {isoDay, sameContent} from 'vantel/inner';
import {createForm, useFormValue} from './createForm';
import {type Fits, isSection} from './fits';
import type {FormModel, FormOptions} from './formModel';
import {keptTexts} from './keptTexts';

type Fields = Readonly<Record<string, unknown>>;

const changesIn = (values: object, start: object): Fields =>
  Object.fromEntries(
    Object.entries(values).filter(([name, value]) => !sameContent(value, (start as Fields)[name])),
  );

const isKnown = (value: unknown) => value !== undefined && value !== null;

/** A field of a section fits if it is of the kind that is there. */
const withKept = (start: Fields, kept: Fields): Fields => ({
  ...start,
  ...Object.fromEntries(
    Object.entries(kept).filter(
      ([name, value]) =>
        !isKnown(start[name]) ||
        (typeof value === typeof start[name] && Array.isArray(value) === Array.isArray(start[name])),
    ),
  ),
});

type Kept<Values> = {
  /** In the app's storage. */
  key: string;
  fits: Fits<Values>;
  /** Photos and remarks from a place that the user is at say nothing of where he is the next day. */
  isForToday?: boolean;
};

/**
 * What the user has filled in and not saved. Who is thrown out, by an ended session or a closed app, finds it again; who
 * leaves the form gives it up.
 */
export function keptForms<Values extends object>({key, fits, isForToday = false}: Kept<Values>) {
  const fitting = (values: object) =>
    Object.fromEntries(
      Object.entries(values).filter(
        ([name, value]) => Object.hasOwn(fits, name) && fits[name as keyof Values]?.(value),
      ),
    ) as Partial<Values>;
  const {ready, get, keep} = keptTexts<{day: string; changes: Partial<Values>}>({
    key,
    version: 1,
    read(stored) {
      const {day, changes} = isRecord(stored) ? stored : {};
      return typeof day === 'string' && isRecord(changes) ? {day, changes: fitting(changes)} : undefined;
    },
  });
  const today = () => isoDay(new Date());
  const isSectionOf = (name: string) => fits[name as keyof Values] === isSection;
  return {
    /** A page that shows pictures waits for it with its data: an `ImageGrid` takes up only what is there at first. */
    ready,
    /** The changes that were kept, for a form that starts with these values. */
    changesOf(name: string, start: Values): Partial<Values> {
      const kept = get(name);
      if (!kept || (isForToday && kept.day !== today())) return {};
      const changes = Object.entries(kept.changes).map(([field, value]) => [
        field,
        isSectionOf(field) ? withKept(start[field as keyof Values] as Fields, value as Fields) : value,
      ]);
      return Object.fromEntries(changes) as Partial<Values>;
    },
    forget: (name: string) => keep(name, undefined),
    /** Only what was changed: all else may have another state by the time that it is read. */
    keep(name: string, values: Values, start: Values) {
      const changed = Object.entries(changesIn(values, start)).map(([field, value]) => [
        field,
        isSectionOf(field) ? changesIn(value as Fields, start[field as keyof Values] as Fields) : value,
      ]);
      const changes = fitting(Object.fromEntries(changed));
      keep(name, changed.length > 0 ? {day: today(), changes} : undefined);
    },
  };
}

export type KeptForms<Values extends object> = ReturnType<typeof keptForms<Values>>;

/**
 * A form whose values outlive the session and the app. The name holds whom it is about, so that nothing turns up at
 * another customer's. After a successful save the page calls what comes second.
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

  useEffect(() => {
    const isSameUser = rememberUser();
    let last = form.values();
    const stop = form.subscribe(() => {
      const values = form.values();
      if (values === last) return;
      last = values;
      if (form.isTouched()) forms.keep(name, values, before.current);
    });
    const takeUp = () => {
      // What the user has typed meanwhile is newer.
      if (isSameUser() && !form.isTouched()) form.set(forms.changesOf(name, before.current));
    };
    void forms.ready().then(takeUp);
    return () => {
      stop();
      // An ended session closes the page, too.
      if (isSameUser()) forms.forget(name);
    };
  }, [form, forms, name]);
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
