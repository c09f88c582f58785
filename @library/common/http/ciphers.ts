import {gcm} from '@noble/ciphers/aes.js';
import {x25519} from '@noble/curves/ed25519.js';
import {hkdf} from '@noble/hashes/hkdf.js';
import {sha256} from '@noble/hashes/sha2.js';
import {bytesToHex, randomBytes, utf8ToBytes} from '@noble/hashes/utils.js';

const NONCE = 12;

const toText = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

const toBytes = (text: string) =>
  Uint8Array.from(atob(text.replaceAll('-', '+').replaceAll('_', '/')), character => character.charCodeAt(0));

export type Agreement = {aesKey: Uint8Array; sent: {key: string; iv: string}};

/** Makes the keys for a session with the owner of `theirKey`, and the values from which he makes the same ones. */
export function agree(theirKey: string): Agreement {
  const {secretKey, publicKey} = x25519.keygen();
  const salt = randomBytes(16);
  const shared = x25519.getSharedSecret(secretKey, toBytes(theirKey));
  return {
    aesKey: hkdf(sha256, shared, salt, utf8ToBytes('pellumo request'), 32),
    sent: {key: toText(publicKey), iv: toText(salt)},
  };
}

export function encrypt({aesKey}: Agreement, text: string): string {
  const nonce = randomBytes(NONCE);
  const sealed = gcm(aesKey, nonce).encrypt(utf8ToBytes(text));
  const whole = new Uint8Array(NONCE + sealed.length);
  whole.set(nonce);
  whole.set(sealed, NONCE);
  return toText(whole);
}

export const digest = (text: string) => bytesToHex(sha256(utf8ToBytes(text)));

export const randomText = () => toText(randomBytes(12));
