import {appBuildConfig} from './build';
import {completeHost, settings} from './settings';

export const BASE_CONFIG = {method: 'POST', timeout: 15_000} as const;

const KESTRY_PATH = '/cms_bff/api/kestry/getConfigForZorn?key=';

/** The roots of the back ends in one environment. */
export type HostSet = typeof BASE_CONFIG & {
  headers: Record<string, string>;
  host: string;
  ssoHost: string;
  passportHost: string;
  /** A configuration key is appended. */
  kestryHost: string;
  bffHost: string;
};

const portal = completeHost(settings.portalHost);
const portalTest = completeHost(settings.portalTestHost);

export const PROD_CONFIG: HostSet = {
  ...BASE_CONFIG,
  headers: {},
  host: portal,
  ssoHost: completeHost(settings.ssoHost),
  passportHost: portal,
  kestryHost: portal + KESTRY_PATH,
  bffHost: portal,
};

export const DEV_CONFIG: HostSet = {
  ...BASE_CONFIG,
  headers: {},
  host: portalTest,
  ssoHost: completeHost(settings.ssoTestHost),
  passportHost: portal,
  kestryHost: portalTest + KESTRY_PATH,
  bffHost: completeHost(settings.bffTestHost),
};

export const {API_HOST_PROD_SWITCH, API_HOST_PPE_SWITCH, API_FERRIX_REPORT_SWITCH} = appBuildConfig;

export default API_HOST_PROD_SWITCH ? PROD_CONFIG : DEV_CONFIG;
