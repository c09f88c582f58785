import type {IncomingMessage} from 'node:http';

type Preparation = {id: string; url: string; headers?: Record<string, string>; script?: string};

const MOST = 200;
const TIME_TO_COME = 10_000;

const addressOf = (request: IncomingMessage) => `${request.headers.host}${request.url}`;

/**
 * Plays two things that a phone's web view can do and a browser's frame can't: it sends headers with the first request,
 * and runs a script before each document of that host.
 */
export function createPreparations() {
  const scripts = new Map<string, {host: string; script: string}>();
  let coming: {address: string; headers: Record<string, string>; until: number}[] = [];
  return {
    add({id, url, headers, script}: Preparation) {
      const {host, pathname, search} = new URL(url);
      if (script) scripts.set(id, {host, script});
      const [oldest] = scripts.keys();
      if (scripts.size > MOST && oldest) scripts.delete(oldest);
      if (!headers) return;
      coming.push({address: host + pathname + search, headers, until: Date.now() + TIME_TO_COME});
    },
    scriptFor(request: IncomingMessage, id: string) {
      const found = scripts.get(id);
      // A prepared script may hold the session, so only pages of its own host get it.
      if (request.headers['sec-fetch-site'] !== 'same-origin') return undefined;
      return found?.host === request.headers.host ? found?.script : undefined;
    },
    /** The headers for this request. They are used only once. */
    takeHeaders(request: IncomingMessage): Record<string, string> {
      if (request.headers['sec-fetch-dest'] !== 'iframe') return {};
      coming = coming.filter(({until}) => until > Date.now());
      const found = coming.find(({address}) => address === addressOf(request));
      coming = coming.filter(one => one !== found);
      const lowered = Object.entries(found?.headers ?? {}).map(([name, value]) => [
        name.toLowerCase(),
        value,
      ]);
      return Object.fromEntries(lowered);
    },
  };
}
