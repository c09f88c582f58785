import {useNewPageRun, useOnceInFront, usePageInFront, useStillCheck} from '@library/core/navigation';
import {rememberUser} from '@library/core/userReset';
import type {SendingMemory} from '@library/shared/http';
import {useCallback, useEffect, useState} from 'react';
import {Toast} from 'vantel';
import {createForm, useFormValue} from './createForm';
import type {FormModel, FormOptions} from './formModel';
import {keepForm, type KeptForms} from './keptForms';

const OVERTAKEN = '部分内容已被他人更新，请核对后重新填写';

type KeptFormOptions<Values> = Omit<FormOptions, 'unsent'> & {
  /** What the user calls the form: "商机". */
  title?: string;
  /** What the form is about, such as the customer's name. Toasts name it once the page has gone. */
  about?: (values: Values) => string | undefined;
  /** The form is a part of another one on the same page, which has the same name, and it in `inner`. */
  isPart?: boolean;
};

/** What a page does with its form besides filling it in, also after the user has left it. */
export type KeptForm<Values extends object> = {
  /** Has to be called after a successful save. */
  readonly forget: () => void;
  /** The user's own changes over the newest version of the record, so that a save takes nobody's changes back. */
  readonly over: (newest: Values) => Values;
  /** The memory for `useSurely`. */
  readonly sending: SendingMemory<any>;
  /** The text for a toast that tells what became of the form. It names the customer if the page isn't in front. */
  readonly told: (text: string) => string;
  /** Tells what a page in front shows by itself, for example by closing. */
  readonly tellIfGone: (text: string) => void;
  /** Remembers the number of pictures that aren't uploaded yet: `useUploadState(lack)`. */
  readonly lack: (pictures: number) => void;
};

type Page = {
  isInFront: () => boolean;
  /** The end of the request that sends the page right now. */
  sent: () => Promise<void> | undefined;
  onceInFront: (move: () => void) => void;
  /** Draws the page from the beginning. */
  beginAnew: () => void;
};

/** A form from its opening on, with all that is done to it after its page has gone. */
function openForm<Values extends object>(
  forms: KeptForms<Values>,
  name: string,
  start: Values,
  options: KeptFormOptions<Values>,
  page: Page,
) {
  const isSameUser = rememberUser();
  const lacking = forms.lackingOf(name);
  let {about} = options;
  /** Where the form is kept. */
  let place = name;
  /** Whether answers to its request still count for what is kept. */
  let isOpen = false;
  /** The values at the beginning or after the last save. */
  let before = start;

  const told = (text: string): string => {
    const subject = page.isInFront() ? undefined : about?.(form.values());
    return subject ? `${subject}：${text}` : text;
  };
  const {title = '内容', patience, isPart = false} = options;
  const form: FormModel<Values> = createForm(start, {patience, unsent: () => told(`${title}尚未提交`)});
  form.set(forms.changesOf(name, start));

  const kept: KeptForm<Values> = {
    forget() {
      before = form.values();
      forms.forget(place);
    },
    over: newest => forms.over(newest, form.values(), before),
    sending: {
      get: () => forms.sendingOf(place),
      set: sending => isOpen && forms.send(place, sending),
      told,
    },
    told,
    tellIfGone: text => void (page.isInFront() || Toast.show(told(text))),
    lack: pictures => isSameUser() && forms.lack(place, pictures),
  };

  function takeUp() {
    if (!isOpen || !isSameUser()) return;
    forms.takeBack(name);
    // Text that the user has typed meanwhile is newer than the kept one.
    if (!form.isTouched()) form.set(forms.changesOf(name, before));
    if (forms.isOvertaken(name, before)) Toast.info(OVERTAKEN);
  }
  let isBegunAnew = false;
  async function begin() {
    await forms.ready();
    takeUp();
    if (isOpen && lacking > 0) Toast.info(`有${lacking}张图片未上传，请重新添加`);
    if (isPart || !(await forms.whenSent(name))) return;
    page.onceInFront(() => {
      if (form.isTouched()) return;
      takeUp();
      // Some parts of the page, such as pictures, read their values only at its beginning.
      isBegunAnew = form.isTouched();
      if (isBegunAnew) page.beginAnew();
    });
  }
  async function leaveToRequest(sent: Promise<void>) {
    place = forms.leaveToRequest(name, sent);
    await forms.whenSent(name);
    isOpen = false;
  }
  /** Keeps what is filled in, until the result is called for a page that closes. */
  function show() {
    isOpen = true;
    const stop = keepForm(forms, name, form, () => before);
    void begin();
    return () => {
      stop();
      const isChecked = form.isBeingChecked();
      const sent = page.sent();
      form.leave();
      // The end of the session closes the page, too.
      const isStaying = isPart || isBegunAnew || !isSameUser();
      if (sent && !isStaying) return void leaveToRequest(sent);
      isOpen = false;
      if (!isChecked && !isStaying) forms.forget(name);
    };
  }
  return {form, kept, show, setAbout: (next: typeof about) => void (about = next)};
}

/**
 * A form whose values outlive the session and the app. `name` contains the record's id, so that the values don't appear
 * for another one.
 *
 *     const [form, {forget, sending}] = useKeptForm(visits, `new ${merchantId}`, emptyVisit);
 */
export function useKeptForm<Values extends object>(
  forms: KeptForms<Values>,
  name: string,
  start: Values,
  options: KeptFormOptions<Values> = {},
): readonly [form: FormModel<Values>, kept: KeptForm<Values>] {
  const {check: isInFront} = usePageInFront();
  const page: Page = {
    isInFront,
    sent: useStillCheck(),
    onceInFront: useOnceInFront(),
    beginAnew: useNewPageRun(),
  };
  const [{form, kept, show, setAbout}] = useState(() => openForm(forms, name, start, options, page));
  useEffect(() => setAbout(options.about));
  useEffect(show, [show]);
  return [form, kept];
}

const all = <Values>(values: Values) => values;

/** The same for a page that holds its values itself: `const [values, change, {forget}] = useKept(…)`. */
export function useKept<Values extends object>(
  forms: KeptForms<Values>,
  name: string,
  start: Values,
  options?: KeptFormOptions<Values>,
) {
  const [form, kept] = useKeptForm(forms, name, start, options);
  const change = useCallback(
    (changes: Partial<Values> | ((now: Values) => Partial<Values>)) =>
      form.set(typeof changes === 'function' ? changes(form.values()) : changes),
    [form],
  );
  return [useFormValue(form, all), change, kept] as const;
}
