import {installable, phoneSettings} from '@platform/settings';

// The settings that several apps need. Those of a single app are in its own `appSettings`.

/** To sign in. */
const forSignIn = installable({
  /** The back ends' public key for encrypting parameters, an X25519 key: 32 bytes in base64url. */
  cipherPublicKey: '',
  /** The addresses of the back ends. One that begins with "/" is on the app's own host. */
  portalHost: 'https://portal.pellumo.example',
  portalTestHost: 'https://portal-quenby.pellumo.example',
  ssoHost: 'https://sso.pellumo.example',
  ssoTestHost: 'https://sso-quenby.pellumo.example',
  bffTestHost: 'https://bff-quenby.pellumo.example',
  /**
   * The company's paths for those of the app, which `npm run build -- --paths` prints: `{"/user/info": "/api/me"}`. A
   * "*" at the end stands for all that follows.
   */
  paths: {} as Readonly<Record<string, string>>,
  /**
   * The captcha for partners: a copy of the release's `webPages.html` on the host of the script, the script, its hash,
   * and the service that checks the answer.
   */
  captchaPage: '',
  captchaScript: '',
  captchaIntegrity: '',
  captchaHost: '',
  /** The text for users who need a right for which they can't apply in the app. */
  contactHint: '请联系管理员开通权限',
});

/** For all staff. */
const forAll = installable({
  /** The hosts of the company's own web pages, which get the session. */
  makerWebHosts: [
    'https://web.pellumo.example',
    'https://web-quenby.pellumo.example',
    'https://performance.pellumo.example',
    'https://life.pellumo.example',
    'https://life-quenby.pellumo.example',
    'https://channel.pellumo.example',
  ] as readonly string[],
  /** The agreement and the privacy policy. */
  documentsHost: 'https://web.pellumo.example',
  /** The service with the pictures of employees, which are asked for by the plain `employeeId`. */
  avatarHost: 'https://crm-web.pellumo.example',
  /** The picture for users without one. */
  defaultAvatar: '/icon.svg',
  /** The office messenger with its chats, documents and users' pictures. */
  messengerHost: 'https://messenger.pellumo.example',
  messengerDocumentsHost: 'https://documents.pellumo.example',
  /** The web page that connects the app to the IM cloud, the addresses of the cloud, and the app's key there. */
  imPage: 'https://web.pellumo.example/im',
  imTestPage: 'https://web.pellumo.example/im-quenby',
  imApi: 'https://im.pellumo.example',
  imTestApi: 'https://im-quenby.pellumo.example',
  imGateway: 'wss://im-gateway.pellumo.example',
  imTestGateway: 'wss://im-gateway-quenby.pellumo.example',
  imAppKey: '',
  /** The contact centre, whose address the IM page needs. */
  linkChatHost: 'https://contact.pellumo.example',
  linkChatTestHost: 'https://contact-quenby.pellumo.example',
  /** The field in the `ext` of a service account's message with the code of the card that shows it. */
  messageCardField: 'card_code',
  /** The fields of a push with conversations: these, and the id of the employee whom they are for. */
  conversationPush: {conversations: 'conversations', employee: 'employeeId'},
  /** The service for the splash, dialog and banners, with its key pairs: access key, secret key. */
  obrelHost: 'https://resource.pellumo.example',
  obrelTestHost: 'https://resource-quenby.pellumo.example',
  obrelKeys: [] as readonly string[],
  obrelTestKeys: [] as readonly string[],
  /** The addresses of the company's pages that always get the scrambled session, and that of the user's approvals. */
  brandPages: 'https://web.pellumo.example/apps/brand_h5',
  brandTestPages: 'https://web-quenby.pellumo.example/apps/brand_h5',
  workBoard: 'https://web.pellumo.example/portal/#/Tasks/TodoTask',
  /** The shift by which the session's letters are scrambled in the addresses of such pages. */
  webSessionShift: 7,
  /** Parts of the addresses, with the company's own paths, whose parameters are always encrypted. */
  encryptedPaths: [] as readonly string[],
  /** The link that opens the VPN client, if `installedApps` has its scheme; empty if there is none. */
  vpnClient: '',
  /** The start of links that open the short-video app, if `installedApps` has its scheme. */
  jintraScheme: 'pordex1128://',
  /** The app's id in the phone's app market. */
  packageId: 'example.pellumo.app',
  /** The survey service (without it there are no surveys), and the address of its pages. */
  surveyHost: '',
  surveyPages: 'https://survey.pellumo.example',
  /** The survey for feedback about the app. The user's id is added to its query. */
  feedbackSurvey: 'https://survey.pellumo.example/s/?id=feedback',
  /** The government's register of apps, and the app's number there. */
  filingUrl: 'https://filing.example',
  filingNumber: '',
  /** The monitoring service. Without the key there is no monitoring. */
  monitorHost: 'https://monitor.pellumo.example',
  monitoringKey: '',
  /** The analytics service; empty for none. */
  analyticsHost: '',
  /** The employees who may use the debug tools. */
  adminUsers: [] as readonly number[],
  /**
   * A session that the debug tools can take over. Everybody who can open the app can read it, so it is only for test
   * installations.
   */
  adminTestSession: '',
});

/** For sales. */
const forSales = installable({
  /** The sales system and, in production on the same host, business analysis, incentives and planning. */
  salesHost: 'https://crm.pellumo.example',
  salesTestHost: 'https://crm-quenby.pellumo.example',
  businessTestHost: 'https://business-quenby.pellumo.example',
  /** The sales CRM's gateway. */
  crmGateway: 'https://crm.pellumo.example/tamsk_crm/api',
  crmTestGateway: 'https://crm-quenby.pellumo.example/tamsk_crm/api',
  /** The lanes of back ends that are tried before a release, and that of the planning system if it has another one. */
  testLane: '',
  preReleaseLane: '',
  planningTestLane: '',
  /** The web hosts of the sales CRM, whose pages get the session as a cookie. */
  crmWebHosts: ['https://crm.pellumo.example', 'https://crm-web.pellumo.example'] as readonly string[],
  /** The back end of the sales tools. */
  salesToolsHost: 'https://tools.pellumo.example',
  salesToolsTestHost: 'https://tools-quenby.pellumo.example',
  /** The learning materials. */
  materialHost: 'https://materials.pellumo.example',
  materialTestHost: 'https://materials-quenby.pellumo.example',
  /** The start of the addresses of ad cases' pictures. */
  caseImages: 'https://image.pellumo.example/origin/',
  /** Phones that report a lower keyboard than they have: their models, separated by commas. */
  highKeyboardModels: '',
});

/** For local services. */
const forLocalServices = installable({
  /** The back end of local services. */
  localServicesHost: 'https://life.pellumo.example',
  localServicesTestHost: 'https://life-quenby.pellumo.example',
});

export const settings = {
  cookieDomain: phoneSettings.cookieDomain,
  ...forSignIn,
  ...forAll,
  ...forSales,
  ...forLocalServices,
};

export type Settings = typeof settings;
