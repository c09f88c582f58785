import {appStorage} from '@platform/storage';

/** What the user agrees to before he signs in. */
export const USER_HAS_AGREE_LAWS = 'USER_HAS_AGREE_LAWS';
export const USER_HAS_READ_AND_AGREE_LAWS = 'USER_HAS_READ_AND_AGREE_LAWS';

/** The stored record or list; the fallback when there is none, or none that can be read. */
async function read<Value extends object>(key: string, fallback: Value): Promise<Value> {
  const text = await appStorage.getItem(key);
  try {
    const value: unknown = JSON.parse(text ?? 'null');
    return typeof value === 'object' && value !== null ? (value as Value) : fallback;
  } catch {
    return fallback;
  }
}

export const getObjectItem = <Value extends object>(key: string, fallback: Value): Promise<Value> =>
  read(key, fallback).catch(() => fallback);

export const setObjectItem = (key: string, value: object) => appStorage.setItem(key, JSON.stringify(value));

/** Stores what the app can do without: nobody waits for it, and a full phone stops nothing. */
export const rememberObject = (key: string, value: object) => void setObjectItem(key, value).catch(() => {});

let changes: Promise<unknown> = Promise.resolve();

/** One change after the other, so that none undoes another. After a failed read all stays as it is. */
export function changeObjectItem<Value extends object>(
  key: string,
  fallback: Value,
  change: (value: Value) => Value,
): Promise<void> {
  const before = changes;
  const changing = (async () => {
    await before;
    await setObjectItem(key, change(await read(key, fallback)));
  })();
  changes = changing.catch(() => {});
  return changing;
}

export default appStorage;
