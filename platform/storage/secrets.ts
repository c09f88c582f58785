// Encrypts single values for the storage. The key can't be read out: it stays in the browser's key store.
const MARK = 'sealed:';

let key: Promise<CryptoKey | null> | undefined;

const settled = <Value>(request: IDBRequest<Value>): Promise<Value> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function loadKey(): Promise<CryptoKey | null> {
  // Missing on a page that is opened by plain http from another machine.
  if (!globalThis.crypto?.subtle || !globalThis.indexedDB) return null;
  try {
    const fresh = await crypto.subtle.generateKey({name: 'AES-GCM', length: 256}, false, [
      'encrypt',
      'decrypt',
    ]);
    const opening = indexedDB.open('pellumo.keys', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore('keys');
    const database = await settled(opening);
    // One transaction, so that two tabs that start at the same time use the same key.
    const keys = database.transaction('keys', 'readwrite').objectStore('keys');
    const stored: CryptoKey | undefined = await settled(keys.get('storage'));
    if (!stored) await settled(keys.put(fresh, 'storage'));
    database.close();
    return stored ?? fresh;
  } catch {
    return null;
  }
}

const bytesToText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const textToBytes = (text: string) => Uint8Array.from(atob(text), character => character.charCodeAt(0));

/** The encrypted value for the storage, or null if the browser can't encrypt. */
export async function sealSecret(value: string): Promise<string | null> {
  const storageKey = await (key ??= loadKey());
  if (!storageKey) return null;
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const sealed = await crypto.subtle.encrypt(
    {name: 'AES-GCM', iv},
    storageKey,
    new TextEncoder().encode(value),
  );
  return MARK + bytesToText(iv) + '.' + bytesToText(new Uint8Array(sealed));
}

/**
 * The decrypted value, or null if it can't be read any more. A value that was stored without encryption is given as it
 * is.
 */
export async function openSecret(stored: string): Promise<string | null> {
  if (!stored.startsWith(MARK)) return stored;
  const storageKey = await (key ??= loadKey());
  if (!storageKey) return null;
  try {
    const [iv = '', sealed = ''] = stored.slice(MARK.length).split('.');
    const opened = await crypto.subtle.decrypt(
      {name: 'AES-GCM', iv: textToBytes(iv)},
      storageKey,
      textToBytes(sealed),
    );
    return new TextDecoder().decode(opened);
  } catch {
    return null;
  }
}
