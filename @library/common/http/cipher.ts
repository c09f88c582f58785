import {settings} from '../config/settings';
import type {Agreement} from './ciphers';

// Encrypts texts with keys that are agreed with the back end's public key: "Safe-Key" has our half, "Safe-Key-Iv" the
// salt. Each text begins with a nonce of its own. The browser's own cipher isn't used, because it is asynchronous.

let ciphers: typeof import('./ciphers') | undefined;

/** Loads the ciphers after the first screen. It has to be awaited before they are used, which each request does. */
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

  /** Each session has keys of its own. */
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
