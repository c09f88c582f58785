import {appBuildConfig} from './build';
import {makeFullPath} from './companyPaths';
import {settings} from './settings';

export const BASE_CONFIG = {method: 'POST', timeout: 15_000} as const;

const KESTRY_PATH = '/cms_bff/api/kestry/getConfigForZorn?key=';

/** The roots of the back ends in one environment. */
export type HostSet = typeof BASE_CONFIG & {
  headers: Record<string, string>;
  host: string;
  ssoHost: string;
  passportHost: string;
  /** The address of the remote configuration. A key follows it. */
  kestryHost: string;
  bffHost: string;
};

const {portalHost, portalTestHost} = settings;

export const PROD_CONFIG: HostSet = {
  ...BASE_CONFIG,
  headers: {},
  host: portalHost,
  ssoHost: settings.ssoHost,
  passportHost: portalHost,
  kestryHost: portalHost + KESTRY_PATH,
  bffHost: portalHost,
};

export const DEV_CONFIG: HostSet = {
  ...BASE_CONFIG,
  headers: {},
  host: portalTestHost,
  ssoHost: settings.ssoTestHost,
  passportHost: portalHost,
  kestryHost: portalTestHost + KESTRY_PATH,
  bffHost: settings.bffTestHost,
};

/** The address of a value in the remote configuration. */
export const configAddress = (key: string, {host, kestryHost}: HostSet) =>
  makeFullPath(kestryHost.slice(host.length) + key, host);

export const {API_HOST_PROD_SWITCH, API_HOST_PPE_SWITCH, API_FERRIX_REPORT_SWITCH} = appBuildConfig;

export default API_HOST_PROD_SWITCH ? PROD_CONFIG : DEV_CONFIG;
