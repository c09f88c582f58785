import type {IncomingMessage} from 'node:http';

type Preparation = {id: string; url: string; headers?: Record<string, string>; script?: string};

const MOST = 200;
const TIME_TO_COME = 10_000;

const addressOf = (request: IncomingMessage) => `${request.headers.host}${request.url}`;

/**
 * What the app gives its web views on their way to a page: headers for the first request, and a script that runs
 * before each document of that host. A browser's frame can send neither.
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
      // Any page may name any file as its script: this one is only for the host's own.
      if (request.headers['sec-fetch-site'] !== 'same-origin') return undefined;
      return found?.host === request.headers.host ? found?.script : undefined;
    },
    /** The headers for this request, which are then used up. */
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
