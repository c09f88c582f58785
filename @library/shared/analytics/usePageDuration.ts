import {isRecord} from '@library/core/isRecord';
import {appStorage} from '@library/common/session';
import {useEffect, useEffectEvent} from 'react';
import {stayClock} from './stayClock';
import {useForeground} from './useForeground';

type Extra = Readonly<Record<string, unknown>>;
/** What the event "page_duration" carries. */
export type PageDuration = Extra & {float_duration: number; current_page: string};

export type PageDurationOptions = {
  /** The journal lies under this and the page's name. */
  storagePrefix: string;
  pageName: string;
  /** Whether this page is the one before the user: another of the same name isn't. */
  isActive: boolean;
  params?: Extra;
  report: (duration: PageDuration) => void;
};

const TICK = 2000;

/** Reports the stay whose end the app didn't live to see. */
async function recover(key: string, report: PageDurationOptions['report']) {
  try {
    const left: unknown = JSON.parse((await appStorage.getItem(key)) ?? 'null');
    if (!isRecord(left)) return;
    const {duration, current_page, ext_info} = left;
    if (typeof duration !== 'number' || !duration || typeof current_page !== 'string' || !current_page)
      return;
    report({float_duration: duration / 1000, current_page, ...(isRecord(ext_info) ? ext_info : {})});
  } catch {
    // Nobody can read it any more.
  } finally {
    await appStorage.removeItem(key).catch(() => {});
  }
}

/**
 * Reports how long a page is looked at. While it is, a journal grows on the phone: when the app is ended by force, the
 * next visit of the page reports what the journal has.
 */
export function usePageDuration({storagePrefix, pageName, isActive, params, report}: PageDurationOptions) {
  const key = storagePrefix + pageName;
  const isSeen = useForeground() && isActive;
  const tell = useEffectEvent((duration: PageDuration) => report(duration));
  const note = useEffectEvent((duration: number) =>
    appStorage.setItem(key, JSON.stringify({duration, current_page: pageName, ext_info: params})),
  );
  const finish = useEffectEvent((seconds: number) =>
    report({float_duration: seconds, current_page: pageName, ...params}),
  );

  useEffect(() => void recover(key, duration => tell(duration)), [key]);
  useEffect(() => {
    if (!isSeen) return undefined;
    let duration = 0;
    const clock = stayClock({onStay: seconds => finish(seconds)});
    clock.start();
    const timer = setInterval(() => {
      duration += TICK;
      note(duration).catch(() => {});
    }, TICK);
    return () => {
      clearInterval(timer);
      if (duration > 0) appStorage.removeItem(key).catch(() => {});
      clock.stop();
    };
  }, [isSeen, key]);
}
