import {isRecord} from '@library/core/isRecord';
import {appStorage} from '@library/common/session';
import {useEffect, useEffectEvent} from 'react';
import {stayClock} from './stayClock';
import {useForeground} from './useForeground';

type Extra = Readonly<Record<string, unknown>>;
/** The fields of the event "page_duration". */
export type PageDuration = Extra & {float_duration: number; current_page: string};

export type PageDurationOptions = {
  /** The journal's key in the storage is this prefix and the page's name. */
  storagePrefix: string;
  pageName: string;
  /** Whether this very page is in front, and not another one of the same name. */
  isActive: boolean;
  params?: Extra;
  report: (duration: PageDuration) => void;
};

const TICK = 2000;

/** Reports the stay of an earlier run that was ended by force. */
async function recover(key: string, report: PageDurationOptions['report']) {
  try {
    const left: unknown = JSON.parse((await appStorage.getItem(key)) ?? 'null');
    if (!isRecord(left)) return;
    const {duration, current_page, ext_info} = left;
    if (typeof duration !== 'number' || !duration || typeof current_page !== 'string' || !current_page)
      return;
    report({float_duration: duration / 1000, current_page, ...(isRecord(ext_info) ? ext_info : {})});
  } catch {
    // An unreadable journal is dropped.
  } finally {
    await appStorage.removeItem(key).catch(() => {});
  }
}

/**
 * Reports how long a page is looked at. Meanwhile a journal on the phone counts the time: if the app is ended by force,
 * the next visit to the page reports that stay.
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
