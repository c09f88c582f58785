// The addresses of the host's back ends, in the environment for which the app was built.
import {makeFullPath} from '../config/companyPaths';
import hosts, {configAddress} from '../config/hosts';

export {makeFullPath};

export const SSO_HOST = hosts.ssoHost;

const portal = (path: string) => makeFullPath(path, hosts.host);
const sso = (path: string) => makeFullPath(path, SSO_HOST);
const passport = (path: string) => makeFullPath(path, hosts.passportHost);
const kestry = (key: string) => configAddress(key, hosts);

// Session and rights
export const KQ_GET_USER_INFO_PATH = portal('/user/info');
export const AUDITOR_USER_INFO_PATH = portal('/auditor/user/info');
export const AUTH_GET_CODE_TREES_PATH_V2 = portal('/auth/menu/tree/v2');
export const AUTH_GET_FUNC_CODE_TREES_V2 = portal('/auth/function/tree/v2');
export const AUTH_GET_ALL_ROLES = portal('/auth/roles');
export const KESTRY_AB_TEST_CONFIG = kestry('ab_test_config');
export const KQ_LOGOUT = portal('/user/logout');
export const REPORT_DEVICE_ID = portal('/device/report');
export const RELEASE_DEVICE_ID = portal('/device/release');
export const UPDATE_DEVICE_LOGIN_TIME = portal('/device/login_time');
export const DEVICE_ONLINE = portal('/device/online');
export const DEVICE_OFFLINE = portal('/device/offline');
export const GET_LOGIN_PAGE_CONFIG = portal('/login/page_config');
export const APP_LOGIN_FOR_TEST_PATH = portal('/login/test');
export const AUDITOR_LOGIN_PATH = portal('/login/auditor');
export const AUTH_GET_TOKEN = portal('/auth/web_token');
export const AUTH_GET_OPENID_BY_SALESID = portal('/auth/open_id');

// Single sign-on and passport
export const KQ_GET_LOGIN_URI_PATH = portal('/login/uri');
export const SSO_LOGIN_PATH = sso('/cas/login');
export const SSO_GET_TOKEN_PATH = sso('/cas/token');
export const SSO_POLLING_STATUS_PATH = sso('/cas/status');
export const SSO_SMS_SEND_PATH = sso('/cas/sms/send');
export const SSO_SMS_VERIFY_PATH = sso('/cas/sms/verify');
export const SSO_LOGOUT_PATH = sso('/cas/logout');
export const PASSPORT_EMAIL_LOGIN = passport('/passport/email/login');
export const PASSPORT_SEND_CODE = passport('/passport/sms/send');
export const PASSPORT_SMS_LOGIN = passport('/passport/sms/login');
export const KQ_PASSPORT_TICKET = passport('/login/passport_ticket');

// Home page, tools and components
export const GET_HOME_PAGE_LAYOUT = portal('/home/layout');
export const SIGNIN_PAGE_CONFIG = portal('/signin/page_config');
export const GET_COMMON_TOOL_LIST = portal('/home/tools');
export const AUDITOR_COMMON_TOOLS_PATH = portal('/auditor/home/tools');
export const KESTRY_COMMON_TOOLS_CONFIG = kestry('common_tools_config');
export const GET_COMPONENT_LIST = portal('/home/components');
export const GET_APP_MODULE_EVALUATION = portal('/bff/module/evaluation');
export const UPDATE_APP_MODULE_LIKE_STATUS = portal('/bff/module/like');
export const GET_DEVICE_IS_TRUSTED = portal('/device/is_trusted');
export const POST_UPSERT_DEVICE = portal('/device/upsert');
export const GET_DEVICE_LIST = portal('/device/list');

// Remote configuration of other areas
export const KESTRY_CHANNEL_OPTIONS_MAP = kestry('channel_options_map');
export const KESTRY_SCAN_DISPATCH_SETTINGS = kestry('scan_dispatch_settings');

// Messages
export const IM_GET_TOKEN = portal('/im/token');
export const IM_GET_SERVICE_SUBSCRIBE_LIST = portal('/im/service/list');
export const IM_SUBSCRIBE_SERVICE = portal('/im/service/subscribe');
export const IM_UNSUBSCRIBE_SERVICE = portal('/im/service/unsubscribe');
export const IM_GET_MESSAGE_UNREAD = portal('/im/message/unread');
export const IM_GET_MESSAGE_TOP_LIST = portal('/im/message/top');
export const IM_GET_MESSAGE_NORMAL_LIST = portal('/im/message/list');
export const IM_GET_MESSAGE_CHAT_LINK = portal('/im/message/chat_link');
export const IM_SET_MESSAGE_SETTING = portal('/im/message/setting');
export const IM_UPDATE_MESSAGE_SHOW_TIMES = portal('/im/message/shown');
export const IM_UPDATE_MESSAGE_CLICK_TIMES = portal('/im/message/clicked');

// Other
export const GET_DARK_WATER_MARK_FONT = portal('/watermark/font');
export const GET_DARK_WATER_MARK_IMAGE = portal('/watermark/image');
export const GET_POI_LIST = portal('/places');
export const GET_WEBSITE_INFO = portal('/website/info');
export const GET_CONTRACT_LIST = portal('/contracts');

// What the app-store auditor sees in place of micro-app data
export const AUDITOR_MATERIAL_LIST_PATH = portal('/auditor/material/list');
export const AUDITOR_TOPIC_LIST_PATH = portal('/auditor/topic/list');
export const AUDITOR_BIZ_CARD_DETAIL_PATH = portal('/auditor/biz_card/detail');
export const AUDITOR_BIZ_CARD_INTRODUCTION_PATH = portal('/auditor/biz_card/introduction');
export const AUDITOR_COMPANY_INTRODUCTION_PATH = portal('/auditor/company/introduction');
export const AUDITOR_COMPANY_BIZ_INTRODUCTION_PATH = portal('/auditor/company/biz_introduction');
