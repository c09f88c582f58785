import {deviceStorage} from '@platform/storage';

const KEY = 'OSTREL_APP_UPGRADE_POSTPONED';
const dayOf = (time: number) => new Date(time).toDateString();

type Postponed = {version?: string; day?: string; isForGood?: boolean};

const read = async (): Promise<Postponed> => {
  try {
    return JSON.parse((await deviceStorage.getItem(KEY)) ?? '{}') ?? {};
  } catch {
    return {};
  }
};

const write = (postponed: Postponed) => deviceStorage.setItem(KEY, JSON.stringify(postponed)).catch(() => {});

/** Whether the user doesn't want to be told about this version, today or at all. */
export async function isPostponed(version: string): Promise<boolean> {
  const stored = await read();
  return stored.version === version && (stored.isForGood === true || stored.day === dayOf(Date.now()));
}

export const remindTomorrow = (version: string) => write({version, day: dayOf(Date.now())});
export const neverRemind = (version: string) => write({version, isForGood: true});
