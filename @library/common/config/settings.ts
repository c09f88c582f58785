import {installedSettings, pageOrigin} from '@platform/settings';

/** What differs from one installation to the next. Each has a value here; whoever installs the app may give another. */
const defaults = {
  /** Roots of the back ends; one that begins with "/" lies beside the app. */
  portalHost: 'https://portal.pellumo.example',
  portalTestHost: 'https://portal-quenby.pellumo.example',
  ssoHost: 'https://sso.pellumo.example',
  ssoTestHost: 'https://sso-quenby.pellumo.example',
  bffTestHost: 'https://bff-quenby.pellumo.example',
  localServicesHost: 'https://life.pellumo.example',
  localServicesTestHost: 'https://life-quenby.pellumo.example',
  /** The web hosts of the sales CRM, whose pages get the session as a cookie. */
  crmWebHosts: ['https://crm.pellumo.example', 'https://crm-web.pellumo.example'] as readonly string[],
  /** The maker's own web pages: only they may be handed the session. */
  makerWebHosts: ['https://web.pellumo.example'] as readonly string[],
  /** The app's name in the phone's market. */
  packageId: 'example.pellumo.app',
  /** Where errors and timings go, and the key without which there is no monitoring. */
  monitorHost: 'https://monitor.pellumo.example',
  monitoringKey: '',
  /** Where the use of the app is told; empty: nowhere. */
  analyticsHost: '',
  /** The survey service, without which there are no surveys, and where its pages are. */
  surveyHost: '',
  surveyPages: 'https://survey.pellumo.example',
  /** The back end's key, for which request parameters are encrypted: 32 bytes in base64url. */
  cipherPublicKey: '',
  /** Parts of addresses whose parameters are always sent encrypted. */
  encryptedPaths: [] as readonly string[],
  /** The employees who may use the debug tools. */
  adminUsers: [] as readonly number[],
};

export type Settings = Readonly<typeof defaults>;

const isSameKind = (one: unknown, other: unknown) =>
  typeof one === typeof other && Array.isArray(one) === Array.isArray(other);

const complete = (value: unknown) =>
  typeof value === 'string' && value.startsWith('/') ? pageOrigin + value : value;

export const settings = Object.fromEntries(
  Object.entries(defaults).map(([name, value]) => {
    const installed = installedSettings[name];
    return [name, isSameKind(installed, value) ? complete(installed) : value];
  }),
) as Settings;
