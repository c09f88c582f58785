import {companyPath} from '../../config/companyPaths';
import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH, DebugSettings, hosts} from '../../config';
import {RequestProxy} from '..';

export type Headers = Readonly<Record<string, string | number>>;
/** A branch of the back end to which its gateway leads a request: the branch's name, or special headers. */
export type Lane = string | Headers;

export type EnvironmentOptions = {
  /** The back end's name in the debug tools, where testers can switch its environment. */
  title: string;
  /** The addresses in production and in tests. The pre-release is a lane of production. */
  host: string;
  testHost: string;
  /** Stands between the host and the path. For a gateway it ends in "?path=". */
  prefix?: string;
  testPrefix?: string;
  /** Read at each request, so that a change of this record affects the following ones. */
  lanes?: {test?: Lane; preRelease?: Lane};
  /** Only requests of administrators with the debug tools use a lane. */
  lanesOnlyWithTools?: boolean;
  /** Headers for all environments. */
  headers?: Headers;
  /** The environments' names in the debug tools. */
  names?: readonly [production: string, test: string];
};

/** If the lane's name is empty, its header is left out. */
function laneHeaders(lane: Lane = {}, flag: string): Headers {
  const headers = typeof lane === 'string' ? {[flag]: 1, 'x-qz-env': lane} : lane;
  return Object.fromEntries(Object.entries(headers).filter(([, value]) => value !== ''));
}

const isWhole = (path: string) => /^https?:\/\//i.test(path);

const originOf = (address: string) => (isWhole(address) ? new URL(address).origin : '');

/** The origins that may get the session. */
const ownOrigins = new Set([hosts.host, hosts.bffHost, hosts.passportHost].map(originOf));

/**
 * The environment in which a back end is used at the moment: the one of the build, or the one chosen in the debug
 * tools.
 */
export function environmentOf(options: EnvironmentOptions) {
  const {title, host, testHost, prefix = '', testPrefix = prefix, lanes = {}, headers, names} = options;
  for (const one of [host, testHost]) ownOrigins.add(originOf(one));

  const headersOf = (isProduction: boolean): Headers => {
    if (!isProduction) return laneHeaders(lanes.test, 'x-use-quenby');
    return API_HOST_PPE_SWITCH ? laneHeaders(lanes.preRelease, 'x-use-ppe') : {};
  };
  const nameOf = (isProduction: boolean) => {
    if (names) return names[isProduction ? 0 : 1];
    if (!isProduction) return 'Quenby';
    return API_HOST_PPE_SWITCH ? 'PPE' : '线上';
  };
  let untouched: Headers = {};
  const proxy = new RequestProxy({
    title,
    envSwitch: API_HOST_PROD_SWITCH,
    envDescForShow: isProduction => `当前使用 ${nameOf(isProduction)} 环境`,
    canModifyHeaders: true,
    getDefaultHeaders: isProduction => (untouched = {...headersOf(isProduction)}),
    // `address` already uses the chosen environment. Only the headers may be those of a former lane.
    proxyHandler(isProduction) {
      if (proxy.getHeaders() === untouched) proxy.setHeaders((untouched = headersOf(isProduction)));
    },
  });
  const isProduction = () => (DebugSettings.getDebugSwitch() ? proxy.getApiSwitch() : API_HOST_PROD_SWITCH);
  const laneOfMoment = (): Headers => {
    const hasTools = DebugSettings.getDebugSwitch();
    // If an administrator has edited the headers, the proxy adds all of them. Adding them here would bring back those
    // that he has removed.
    if (hasTools && proxy.getHeaders() !== untouched) return {};
    return hasTools || !options.lanesOnlyWithTools ? headersOf(isProduction()) : {};
  };

  return {
    proxy,
    isProduction,
    /**
     * The whole address for a path. With `movedTo`, it is on that host. A whole address stays, unless it belongs to
     * this back end's other environment.
     */
    address(path: string, movedTo?: string) {
      const here = isProduction();
      const [root, otherRoot] = [host + prefix, testHost + testPrefix];
      const [own, other] = here ? [root, otherRoot] : [otherRoot, root];
      if (isWhole(path))
        return path.startsWith(own) || !path.startsWith(other) ? path : own + path.slice(other.length);
      // A company names its path once, for all environments.
      const theirs = companyPath(prefix + path, host);
      return theirs ? (movedTo ?? (here ? host : testHost)) + theirs : (movedTo ?? own) + path;
    },
    /** Whether the address belongs to the company. Only then the request gets the session and the headers. */
    isOwn: (address: string) => !isWhole(address) || ownOrigins.has(originOf(address)),
    headers: (): Headers => ({...headers, ...laneOfMoment()}),
  };
}
