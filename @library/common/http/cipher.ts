import {settings} from '../config/settings';
import type {Agreement} from './ciphers';

// Keys are agreed with the back end's public key: "Safe-Key" carries our half, "Safe-Key-Iv" the salt. Every
// text gets a nonce of its own, which stands before it. All calls answer at once, which the browser's cipher can't.

let ciphers: typeof import('./ciphers') | undefined;

/** The ciphers come after the first screen. Who calls them awaits this once; every request does. */
export async function loadCiphers() {
  ciphers ??= await import('./ciphers');
}

function loaded() {
  if (!ciphers) throw new Error('The ciphers have not been loaded');
  return ciphers;
}

let agreement: Agreement | undefined;

function current(): Agreement {
  if (!settings.cipherPublicKey) throw new Error('The setting "cipherPublicKey" is missing');
  return (agreement ??= loaded().agree(settings.cipherPublicKey));
}

let session = '';

export const requestCipher = {
  SERVICE_ID: 3711,
  isDevMode: false,

  /** A new session gets keys of its own. */
  init(token: string) {
    if (token !== session) agreement = undefined;
    session = token;
  },
  aesEncrypt: (text: string): string => loaded().encrypt(current(), text),
  checkIsEncryptUrl: (url: string) => settings.encryptedPaths.some(path => url.includes(path)),
  digestString: (parameters: unknown, seconds: string, isPlain: string) =>
    loaded().digest(JSON.stringify([parameters, seconds, isPlain])),
  getSafeAesKey: () => current().sent,
  randomSecurityStr: () => loaded().randomText(),
};
