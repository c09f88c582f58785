import {appStorage} from '@platform/storage';

/** The stored record or list, or the fallback when there is none that can be read. */
export async function getObjectItem<Value extends object>(key: string, fallback: Value): Promise<Value> {
  try {
    const value: unknown = JSON.parse((await appStorage.getItem(key)) ?? 'null');
    return typeof value === 'object' && value !== null ? (value as Value) : fallback;
  } catch {
    return fallback;
  }
}

export const setObjectItem = (key: string, value: object) => appStorage.setItem(key, JSON.stringify(value));

/** Stores what the app can do without: nobody waits for it, and a full phone stops nothing. */
export const rememberObject = (key: string, value: object) => void setObjectItem(key, value).catch(() => {});

export default appStorage;
