import {
  useNewPageRun,
  useOnceInFront,
  usePageInFront,
  usePageNavigation,
  useRunStart,
  useStillCheck,
  useStillPage,
} from '@library/core/navigation';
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
  /**
   * The page was opened for one thing, such as a planned visit. If the request of an earlier visit to the page has done it,
   * the page closes. Others begin anew then.
   */
  isOnce?: boolean;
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
  /** Locks the page until the work ends. */
  still: <Result>(work: () => Promise<Result>) => Promise<Result>;
  /** Draws the page from the beginning. */
  beginAnew: () => void;
  close: () => void;
  /** When the page was opened or begun anew. */
  opened: number;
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
  /** Whether answers to its request still count for what is kept. */
  let isOpen = false;
  /** Whether the form was saved after its page has gone. */
  let isSavedLate = false;
  /** The values at the beginning or after the last save. */
  let before = start;
  /** The paths of what was sent since then. */
  const sent = new Set<string>();

  const told = (text: string): string => {
    const subject = page.isInFront() ? undefined : about?.(form.values());
    return subject ? `${subject}：${text}` : text;
  };
  const {title = '内容', patience, isPart = false} = options;
  const form: FormModel<Values> = createForm(start, {patience, unsent: () => told(`${title}尚未提交`)});
  form.set(forms.changesOf(name, start));

  const kept: KeptForm<Values> = {
    forget() {
      isSavedLate = true;
      before = form.values();
      sent.clear();
      forms.forget(name);
    },
    over(newest) {
      if (isOpen && isSameUser()) forms.tryToSave(name);
      return forms.over(newest, form.values(), before, sent);
    },
    sending: {
      get: () => forms.sendingOf(name),
      set: sending => isOpen && isSameUser() && forms.send(name, sending),
      told,
    },
    told,
    tellIfGone: text => void (page.isInFront() || Toast.show(told(text))),
    lack: pictures => isSameUser() && forms.lack(name, pictures),
  };

  /** Ends the wait for a request that was under way when the form was opened again. */
  let stopWaiting: (() => void) | undefined;
  async function waitUntilSent(end: Promise<boolean>) {
    const content = `上次填写的${title}正在提交`;
    form.hold(content);
    const toast = Toast.loading({content, duration: 0});
    stopWaiting = () => Toast.remove(toast);
    const isSaved = await page.still(() => end);
    stopWaiting();
    if (isOpen) goOn(isSaved);
  }
  function goOn(isSaved: boolean) {
    if (isSaved && options.isOnce) page.close();
    // With the record as it is by now, or with what has failed.
    else page.beginAnew();
  }
  async function begin() {
    await forms.ready();
    if (!isOpen || !isSameUser()) return;
    const end = isPart ? undefined : forms.untilSent(name);
    if (end) return waitUntilSent(end);
    // The request has ended while the page was still loading, maybe with the record as it was before.
    if (!isPart && forms.isSavedSince(name, page.opened)) return goOn(true);
    // Text that the user has typed meanwhile is newer than the kept one.
    if (!form.isTouched()) form.set(forms.changesOf(name, before));
    if (forms.isOvertaken(name, before)) Toast.info(OVERTAKEN);
    if (lacking > 0) Toast.info(`有${lacking}张图片未上传，请重新添加`);
  }
  /** Keeps what is filled in, until the result is called for a page that closes. */
  function show() {
    isOpen = true;
    const stop = keepForm(forms, name, form, () => before);
    const end = () => {
      stop();
      isOpen = false;
    };
    void begin();
    return () => {
      const isChecked = form.isBeingChecked();
      const request = page.sent();
      form.leave();
      stopWaiting?.();
      // The end of the session closes the page, too.
      if (isPart || stopWaiting || !isSameUser()) return end();
      // What the request still adds, such as a new record's id, is kept, too.
      isSavedLate = false;
      if (request) return void forms.leaveToRequest(name, request, () => isSavedLate).then(end);
      end();
      if (!isChecked) forms.forget(name);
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
  const {navigatePrev} = usePageNavigation();
  const onceInFront = useOnceInFront();
  const page: Page = {
    isInFront,
    sent: useStillCheck(),
    still: useStillPage(),
    beginAnew: useNewPageRun(),
    close: () => onceInFront(() => navigatePrev(-1)),
    opened: useRunStart(),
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
