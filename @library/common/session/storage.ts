import {appStorage} from '@platform/storage';

/** The keys for the terms that the user accepts before he signs in. */
export const USER_HAS_AGREE_LAWS = 'USER_HAS_AGREE_LAWS';
export const USER_HAS_READ_AND_AGREE_LAWS = 'USER_HAS_READ_AND_AGREE_LAWS';

/** Reads a record or a list. Gives `fallback` if there is none or it can't be read. */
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

/** Stores something that isn't essential. Failures, for example on a full phone, are ignored. */
export const rememberObject = (key: string, value: object) => void setObjectItem(key, value).catch(() => {});

let changes: Promise<unknown> = Promise.resolve();

/**
 * Changes a stored record. Changes run one after the other, so that none gets lost. If the record can't be read, it
 * isn't changed.
 */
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
