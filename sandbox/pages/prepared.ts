import {randomUUID} from 'node:crypto';
import type {IncomingMessage, ServerResponse} from 'node:http';
import {parseCookies} from '../http';

type Preparation = {id: string; url: string; headers?: Record<string, string>; script?: string};

/** The scripts of all web views that a whole company has open. */
const MOST = 10_000;
const TIME_TO_COME = 10_000;
/**
 * Tells by which phone something was prepared: it may hold the session, and others know the page's address, too. The
 * view's id is no secret either, as every page in the view can read it.
 */
const COOKIE = 'web_view';

const phoneOf = ({headers}: IncomingMessage) => parseCookies(headers.cookie)[COOKIE];
const addressOf = (request: IncomingMessage) => `${request.headers.host}${request.url}`;

/**
 * Plays two things that a phone's web view can do and a browser's frame can't: it sends headers with the first request,
 * and runs a script before each document of that host.
 */
export function createPreparations() {
  const scripts = new Map<string, {phone: string; host: string; script: string}>();
  let coming: {phone: string; address: string; headers: Record<string, string>; until: number}[] = [];
  return {
    add({id, url, headers, script}: Preparation, request: IncomingMessage, response: ServerResponse) {
      const phone = phoneOf(request) || randomUUID();
      // A company's server adds "Secure".
      response.setHeader('Set-Cookie', `${COOKIE}=${phone}; Path=/; HttpOnly; SameSite=Strict`);
      const {host, pathname, search} = new URL(url);
      if (script) scripts.set(id, {phone, host, script});
      const [oldest] = scripts.keys();
      if (scripts.size > MOST && oldest) scripts.delete(oldest);
      if (!headers) return;
      coming.push({phone, address: host + pathname + search, headers, until: Date.now() + TIME_TO_COME});
    },
    scriptFor(request: IncomingMessage, id: string) {
      const found = scripts.get(id);
      const isMeant = found?.phone === phoneOf(request) && found?.host === request.headers.host;
      return isMeant ? found?.script : undefined;
    },
    /** The headers for this request. They are used only once. */
    takeHeaders(request: IncomingMessage): Record<string, string> {
      coming = coming.filter(({until}) => until > Date.now());
      const found = coming.find(
        ({phone, address}) => phone === phoneOf(request) && address === addressOf(request),
      );
      coming = coming.filter(one => one !== found);
      const lowered = Object.entries(found?.headers ?? {}).map(([name, value]) => [
        name.toLowerCase(),
        value,
      ]);
      return Object.fromEntries(lowered);
    },
  };
}
