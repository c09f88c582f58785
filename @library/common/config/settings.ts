import {installedSettings, pageOrigin} from '@platform/settings';

/**
 * What differs from one installation to the next, and more than one app must know; what only one app needs it declares
 * itself, with `appSettings`. Each has a value here; whoever installs the app may give another.
 */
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
  /** The service that decides on splash, dialog and banners, with its key pairs: access key, secret key. */
  obrelHost: 'https://resource.pellumo.example',
  obrelTestHost: 'https://resource-quenby.pellumo.example',
  obrelKeys: [] as readonly string[],
  obrelTestKeys: [] as readonly string[],
  /** The sales CRM's gateway, and the lane of its test environment. */
  crmGateway: 'https://crm.pellumo.example/tamsk_crm/api',
  crmTestGateway: 'https://crm-quenby.pellumo.example/tamsk_crm/api',
  testLane: '',
  /** The sales system, and beside it business analysis, incentives and planning; in tests the two lie apart. */
  salesHost: 'https://crm.pellumo.example',
  salesTestHost: 'https://crm-quenby.pellumo.example',
  businessTestHost: 'https://business-quenby.pellumo.example',
  preReleaseLane: '',
  /** Where the planning system's test version runs, if it isn't that of the others. */
  planningTestLane: '',
  /** The learning materials. */
  materialHost: 'https://materials.pellumo.example',
  materialTestHost: 'https://materials-quenby.pellumo.example',
  /** The back end of the sales tools. */
  salesToolsHost: 'https://tools.pellumo.example',
  salesToolsTestHost: 'https://tools-quenby.pellumo.example',
  /** What opens the VPN client; empty: it isn't installed. */
  vpnClient: '',
  avatarHost: 'https://crm-web.pellumo.example',
  /** The office messenger: its chats and documents, and the pictures of its users. */
  messengerHost: 'https://messenger.pellumo.example',
  messengerDocumentsHost: 'https://documents.pellumo.example',
  /** The picture of a user who has none. */
  defaultAvatar: '/icon.svg',
  /** The legal documents, the government's register of apps, and this app's number in it. */
  documentsHost: 'https://web.pellumo.example',
  filingUrl: 'https://filing.example',
  filingNumber: '',
  /** Whom to ask for rights that nobody can apply for in the app. */
  contactHint: '请联系管理员开通权限',
  /** The captcha that the passport service may ask for: its script, the script's hash, and who checks. */
  captchaScript: '',
  captchaIntegrity: '',
  captchaHost: '',
  /** The maker's own web pages: only they may be handed the session. */
  makerWebHosts: [
    'https://web.pellumo.example',
    'https://web-quenby.pellumo.example',
    'https://performance.pellumo.example',
    'https://life.pellumo.example',
    'https://life-quenby.pellumo.example',
    'https://channel.pellumo.example',
  ] as readonly string[],
  /** By how much the session's letters are moved in the addresses of those pages, which move them back. */
  webSessionShift: 7,
  /** Where those pages of the maker's begin that always take the session so, and the page of the user's approvals. */
  brandPages: 'https://web.pellumo.example/apps/brand_h5',
  brandTestPages: 'https://web-quenby.pellumo.example/apps/brand_h5',
  workBoard: 'https://web.pellumo.example/portal/#/Tasks/TodoTask',
  /** The page that talks to the IM cloud, the cloud's own addresses, and the app's key there. */
  imPage: 'https://web.pellumo.example/im',
  imTestPage: 'https://web.pellumo.example/im-quenby',
  imApi: 'https://im.pellumo.example',
  imTestApi: 'https://im-quenby.pellumo.example',
  imGateway: 'wss://im-gateway.pellumo.example',
  imTestGateway: 'wss://im-gateway-quenby.pellumo.example',
  imAppKey: '',
  /** The contact centre, whose addresses the IM page needs. */
  linkChatHost: 'https://contact.pellumo.example',
  linkChatTestHost: 'https://contact-quenby.pellumo.example',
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
  /** Where users write what they think of the app. Who it is comes after its query. */
  feedbackSurvey: 'https://survey.pellumo.example/s/?id=feedback',
  /** The back end's key, for which request parameters are encrypted: 32 bytes in base64url. */
  cipherPublicKey: '',
  /** Parts of addresses whose parameters are always sent encrypted. */
  encryptedPaths: [] as readonly string[],
  /** The employees who may use the debug tools. */
  adminUsers: [] as readonly number[],
  /** A session that the debug tools may take up. Whoever can open the app can read it: for test installations only. */
  adminSessionToken: '',
};

export type Settings = Readonly<typeof defaults>;

export const isSameKind = (one: unknown, other: unknown) =>
  typeof one === typeof other && Array.isArray(one) === Array.isArray(other);

/** An address that begins with "/" lies beside the app. */
export const complete = (value: unknown) =>
  typeof value === 'string' && value.startsWith('/') ? pageOrigin + value : value;

export const settings = Object.fromEntries(
  Object.entries(defaults).map(([name, value]) => {
    const installed = installedSettings[name];
    return [name, isSameKind(installed, value) ? complete(installed) : value];
  }),
) as Settings;
