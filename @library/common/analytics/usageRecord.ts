import {onUserReset} from '@library/core/userReset';
import {AppState} from 'react-native';
import {changeObjectItem, getObjectItem, setObjectItem} from '../session/storage';

export const timeUnit = 60_000;
export const secondTimeUnit = 1000;
export const USER_USE_APP_TIME_MAP_ASYNC_STORAGE_NAME_SPACE =
  'USER_USE_APP_TIME_MAP_ASYNC_STORAGE_NAME_SPACE';

/** How long and how often the app was used today. Times are milliseconds since 1970. */
export type UsageTimeRecord = {
  /** In milliseconds. */
  appActiveDuration: number;
  enterTime: number;
  leaveTime: number;
  /** "2024-05-15". */
  date: string;
  openAppCount: number;
  pageEnterTime: number;
  pageName: string;
};

type Stored = Partial<UsageTimeRecord>;

export const getTimeLocalStore = (): Promise<Stored> =>
  getObjectItem<Stored>(USER_USE_APP_TIME_MAP_ASYNC_STORAGE_NAME_SPACE, {});

/** Nothing uses it yet. */
export const setTimeLocalStore = (record: Stored = {}): Promise<void> =>
  setObjectItem(USER_USE_APP_TIME_MAP_ASYNC_STORAGE_NAME_SPACE, record);

/** Changes some fields. The others are written by other modules. */
export const updateTimeLocalStore = (change: (record: Stored) => Stored): Promise<void> =>
  changeObjectItem<Stored>(USER_USE_APP_TIME_MAP_ASYNC_STORAGE_NAME_SPACE, {}, record => ({
    ...record,
    ...change(record),
  }));

/**
 * The day in the phone's time zone. `Intl` isn't used, because loading its formats takes longer than the whole start.
 */
function today() {
  const now = new Date();
  const parts = [now.getFullYear(), now.getMonth() + 1, now.getDate()];
  return parts.map(part => String(part).padStart(2, '0')).join('-');
}

function enterApp({date, openAppCount = 0, appActiveDuration = 0}: Stored): Stored {
  const now = Date.now();
  const isSameDay = date === today();
  return {
    date: today(),
    openAppCount: (isSameDay ? openAppCount : 0) + 1,
    appActiveDuration: isSameDay ? appActiveDuration : 0,
    enterTime: now,
    leaveTime: now,
    pageEnterTime: now,
  };
}

function leaveApp({enterTime, appActiveDuration = 0}: Stored): Stored {
  const now = Date.now();
  return {leaveTime: now, appActiveDuration: appActiveDuration + now - (enterTime ?? now)};
}

/** Counts how often and how long the app is used today. */
export function keepUsageTime() {
  // If the phone can't store the record, nothing is counted.
  const note = (change: typeof enterApp) => void updateTimeLocalStore(change).catch(() => {});
  note(enterApp);
  AppState.addEventListener('change', state => {
    if (state === 'active') note(enterApp);
    else if (state === 'background') note(leaveApp);
  });
  // The record of the next user begins anew.
  onUserReset(() => note(enterApp));
}

/** A stopwatch that tells the console. */
export class Timer {
  private startTime: number | undefined;

  constructor(private readonly name: string) {}

  start() {
    this.startTime = Date.now();
  }

  end() {
    if (this.startTime === undefined) return;
    console.log(`${this.name} 耗时 ${Date.now() - this.startTime}ms`);
    this.startTime = undefined;
  }
}

export const MESSAGE_DETAIL_PAGE_TIMER = new Timer('消息详情页面');
