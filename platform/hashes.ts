import {hmac} from '@noble/hashes/hmac.js';
import {sha256} from '@noble/hashes/sha2.js';
import {bytesToHex, utf8ToBytes} from '@noble/hashes/utils.js';

// Made when it is first needed, because its tables would delay each start.
export const sha256Of = (bytes: Uint8Array): Uint8Array => sha256(bytes);

/** In hexadecimal digits. */
export const sha256Hmac = (key: string, text: string): string =>
  bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(text)));
