import {
  createDecipheriv,
  createHash,
  createPublicKey,
  diffieHellman,
  generateKeyPairSync,
  hkdfSync,
} from 'node:crypto';
import {Refusal} from './backend';

// The back end's part of signing: it agrees on the caller's key, opens sealed values and checks that the fingerprint
// fits the parameters and the time.
const MOST_SECONDS_APART = 300;

type Sent = {headers: Record<string, string | undefined>; query: Record<string, string>; body: unknown};
type Opened = {query: Record<string, string>; body: unknown};

const refuse = (reason: string): never => {
  throw new Refusal(-110, `签名校验失败: ${reason}`);
};

export function createSignatureCheck(now: () => number) {
  const {privateKey, publicKey} = generateKeyPairSync('x25519');

  function opener(headers: Sent['headers']) {
    const {'safe-key': x, 'safe-key-iv': salt} = headers;
    if (!x || !salt) return refuse('没有签名');
    const caller = createPublicKey({key: {kty: 'OKP', crv: 'X25519', x}, format: 'jwk'});
    const shared = diffieHellman({privateKey, publicKey: caller});
    const aesKey = new Uint8Array(
      hkdfSync('sha256', shared, Buffer.from(salt, 'base64url'), 'pellumo request', 32),
    );
    return (text = '') => {
      const bytes = Buffer.from(text, 'base64url');
      const cipher = createDecipheriv('aes-256-gcm', aesKey, bytes.subarray(0, 12));
      cipher.setAuthTag(bytes.subarray(-16));
      return Buffer.concat([cipher.update(bytes.subarray(12, -16)), cipher.final()]).toString();
    };
  }

  function check({headers, query, body}: Sent): Opened {
    const open = opener(headers);
    const seconds = open(headers['time-stamp']);
    if (Math.abs(now() / 1000 - Number(seconds)) > MOST_SECONDS_APART) refuse('时间不符');

    const isPlain = open(headers['decrypt-env-mode']);
    const openRecord = (record: object) =>
      Object.fromEntries(Object.entries(record).map(([name, value]) => [name, JSON.parse(open(value))]));
    const openQuery = (record: Sent['query']) =>
      Object.fromEntries(Object.entries(record).map(([name, value]) => [name, openOrKeep(value)]));
    // The client library adds some parameters in the clear.
    const openOrKeep = (value: string) => {
      try {
        return JSON.parse(open(value));
      } catch {
        return value;
      }
    };
    const sealed = isPlain === 'false';
    const openedBody = sealed && body && typeof body === 'object' ? openRecord(body) : body;
    const openedQuery = sealed && !body ? openQuery(query) : query;

    // Only the parameters in the address itself are signed. They come first, and the client library appends its own:
    // each possible number of signed ones is tried.
    const entries = Object.entries(openedQuery);
    const isUpload = !headers['content-type']?.includes('json');
    const signable = openedBody
      ? // A list is sealed as a record; a text may have been JSON already; of an upload no part is signed.
        [isUpload ? {} : openedBody, Object.values(openedBody), JSON.stringify(openedBody)]
      : entries.concat([['', '']]).map((_, count) => Object.fromEntries(entries.slice(0, count)));
    const fingerprint = open(headers['finger-print']);
    const digest = (parameters: unknown) =>
      createHash('sha256')
        .update(JSON.stringify([parameters, seconds, isPlain]))
        .digest('hex');
    if (!signable.some(parameters => digest(parameters) === fingerprint)) refuse('参数不符');
    return {query: openedQuery, body: openedBody};
  }

  return {
    publicKey: publicKey.export({format: 'jwk'}).x ?? '',
    /** Returns the parameters in the clear, or refuses the request. */
    check(sent: Sent): Opened {
      try {
        return check(sent);
      } catch (error) {
        if (error instanceof Refusal) throw error;
        return refuse('无法解密');
      }
    },
    /** Opens single values that a page sealed by itself. */
    open: (headers: Sent['headers'], text: string) => opener(headers)(text),
  };
}
