import {openSecret, sealSecret} from './secrets';

export type KeyValueStorage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  clear(): Promise<void>;
};

/**
 * A key-value storage of its own: `clear` empties this one and leaves the others.
 * The values under `secretKeys` are written encrypted; where the browser has no cipher they are kept for the run only.
 */
export function openStorage(name: string, secretKeys: readonly string[] = []): KeyValueStorage {
  const prefix = `pellumo.${name}/`;
  const keptForTheRun = new Map<string, string>();

  return {
    async getItem(key) {
      const kept = keptForTheRun.get(key);
      if (kept !== undefined) return kept;
      const stored = localStorage.getItem(prefix + key);
      return stored !== null && secretKeys.includes(key) ? openSecret(stored) : stored;
    },
    async setItem(key, value) {
      if (!secretKeys.includes(key)) return localStorage.setItem(prefix + key, value);
      // Held until it is written, so that a read right after the write finds it.
      keptForTheRun.set(key, value);
      const sealed = await sealSecret(value);
      if (keptForTheRun.get(key) !== value) return;
      // An older secret may stand there: it goes now, not before, or a reload in between would find none.
      if (sealed === null) return localStorage.removeItem(prefix + key);
      localStorage.setItem(prefix + key, sealed);
      keptForTheRun.delete(key);
    },
    async removeItem(key) {
      keptForTheRun.delete(key);
      localStorage.removeItem(prefix + key);
    },
    async clear() {
      keptForTheRun.clear();
      for (const key of Object.keys(localStorage)) if (key.startsWith(prefix)) localStorage.removeItem(key);
    },
  };
}

/**
 * What the signed-in user leaves on the phone: emptied at sign-out. The session token is written encrypted, and so is the
 * page that a restart opens again: the address of a web page may hold the token.
 */
export const appStorage = openStorage('app', ['App-Portal-User-Session', 'REOPENED_PAGE']);

/** What belongs to the phone and not to its user: it survives a sign-out. */
export const deviceStorage = openStorage('device');
