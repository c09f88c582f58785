import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH, DebugSettings, hosts} from '../../config';
import {RequestProxy} from '..';

export type Headers = Readonly<Record<string, string | number>>;
/** The branch to which a gateway leads a request: its name, or headers of the back end's own. */
export type Lane = string | Headers;

export type EnvironmentOptions = {
  /** Names the back end in the debug tools, which move its requests to the other environment. */
  title: string;
  /** Roots of the back end in production, where the pre-release is a lane, and in tests. */
  host: string;
  testHost: string;
  /** Stands between host and path. A gateway's ends in "?path=". */
  prefix?: string;
  testPrefix?: string;
  /** Read at each request: whoever changes such a record moves the requests that follow. */
  lanes?: {test?: Lane; preRelease?: Lane};
  /** Only requests of administrators with the debug tools go by a lane. */
  lanesOnlyWithTools?: boolean;
  /** Sent in every environment. */
  headers?: Headers;
  /** What the debug tools call the two environments. */
  names?: readonly [production: string, test: string];
};

/** A lane without a name isn't named to the gateway. */
function laneHeaders(lane: Lane = {}, flag: string): Headers {
  const headers = typeof lane === 'string' ? {[flag]: 1, 'x-qz-env': lane} : lane;
  return Object.fromEntries(Object.entries(headers).filter(([, value]) => value !== ''));
}

const isWhole = (path: string) => /^https?:\/\//i.test(path);

const originOf = (address: string) => (isWhole(address) ? new URL(address).origin : '');

/** Where the session may go. */
const ownOrigins = new Set([hosts.host, hosts.bffHost, hosts.passportHost].map(originOf));

/** Where a back end is at the moment: as the app was built, or as the debug tools say. */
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
    // Each request is made for the environment of the moment.
    proxyHandler: () => {},
  });
  const isProduction = () => (DebugSettings.getDebugSwitch() ? proxy.getApiSwitch() : API_HOST_PROD_SWITCH);
  const laneOfMoment = (): Headers => {
    const hasTools = DebugSettings.getDebugSwitch();
    // What an administrator has edited is added by the proxy, without the headers that he took out.
    if (hasTools && proxy.getHeaders() !== untouched) return {};
    return hasTools || !options.lanesOnlyWithTools ? headersOf(isProduction()) : {};
  };

  return {
    proxy,
    isProduction,
    /**
     * The whole address of a path, also where the back end was moved. One that is whole already stays, unless it names
     * this back end elsewhere.
     */
    address(path: string, movedTo?: string) {
      if (movedTo !== undefined && !isWhole(path)) return movedTo + path;
      const here = isProduction();
      const [root, otherRoot] = [host + prefix, testHost + testPrefix];
      const [own, other] = here ? [root, otherRoot] : [otherRoot, root];
      if (!isWhole(path)) return own + path;
      return path.startsWith(own) || !path.startsWith(other) ? path : own + path.slice(other.length);
    },
    /** What tells the servers whose request it is stays within the company. */
    isOwn: (address: string) => !isWhole(address) || ownOrigins.has(originOf(address)),
    headers: (): Headers => ({...headers, ...laneOfMoment()}),
  };
}
