import {gcm} from '@noble/ciphers/aes.js';
import {x25519} from '@noble/curves/ed25519.js';
import {hkdf} from '@noble/hashes/hkdf.js';
import {sha256} from '@noble/hashes/sha2.js';
import {bytesToHex, randomBytes, utf8ToBytes} from '@noble/hashes/utils.js';
import {settings} from '../config/settings';

// Keys are agreed with the back end's public key: "Safe-Key" carries our half, "Safe-Key-Iv" the salt. Every
// text gets a nonce of its own, which stands before it. All calls answer at once, which the browser's cipher can't.
const NONCE = 12;

const toText = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

const toBytes = (text: string) =>
  Uint8Array.from(atob(text.replaceAll('-', '+').replaceAll('_', '/')), character => character.charCodeAt(0));

type Agreement = {aesKey: Uint8Array; sent: {key: string; iv: string}};

let agreement: Agreement | undefined;

function agree(): Agreement {
  if (!settings.cipherPublicKey) throw new Error('The setting "cipherPublicKey" is missing');
  const {secretKey, publicKey} = x25519.keygen();
  const salt = randomBytes(16);
  const shared = x25519.getSharedSecret(secretKey, toBytes(settings.cipherPublicKey));
  return {
    aesKey: hkdf(sha256, shared, salt, utf8ToBytes('pellumo request'), 32),
    sent: {key: toText(publicKey), iv: toText(salt)},
  };
}

const current = () => (agreement ??= agree());

let session = '';

export const requestCipher = {
  SERVICE_ID: 3711,
  isDevMode: false,

  /** A new session gets keys of its own. */
  init(token: string) {
    if (token !== session) agreement = undefined;
    session = token;
  },
  aesEncrypt(text: string): string {
    const nonce = randomBytes(NONCE);
    const sealed = gcm(current().aesKey, nonce).encrypt(utf8ToBytes(text));
    const whole = new Uint8Array(NONCE + sealed.length);
    whole.set(nonce);
    whole.set(sealed, NONCE);
    return toText(whole);
  },
  checkIsEncryptUrl: (url: string) => settings.encryptedPaths.some(path => url.includes(path)),
  digestString: (parameters: unknown, seconds: string, isPlain: string) =>
    bytesToHex(sha256(utf8ToBytes(JSON.stringify([parameters, seconds, isPlain])))),
  getSafeAesKey: () => current().sent,
  randomSecurityStr: () => toText(randomBytes(12)),
};
