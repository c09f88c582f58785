import {isAdminUser} from './admin';
import {appBuildConfig} from './build';

const tool = appBuildConfig.DEBUG_TOOL_CONFIG;

/** The switches of the debug tools. They hold until the app closes, and only for users who may use the tools. */
const config = {
  autoGotoChannel: tool.auto_goto_channel_after_login,
  canCloseUpgradeModal: tool.can_close_app_upgrade_modal,
  httpRecord: tool.record_http_requests,
  userSelectRole: tool.user_select_role_after_login,
  checkAppUpgrade: tool.check_app_upgrade,
  showVeskToast: tool.show_vesk_toast,
  navigateConfig: tool.auto_navigate_after_login,
};

const getDebugSwitch = () => isAdminUser() || appBuildConfig.CAN_USE_DEBUG_TOOL;

export const DebugSettings = {
  config,
  getDebugSwitch,
  getApiProdSwitch: () => appBuildConfig.API_HOST_PROD_SWITCH,
  getApiPPESwitch: () => appBuildConfig.API_HOST_PPE_SWITCH,
  getApiFerrixSwitch: () => appBuildConfig.API_FERRIX_REPORT_SWITCH,
  getAppId: () => appBuildConfig.APP_ID,
  getAppLoginHomeName: () => appBuildConfig.APP_LOGIN_HOME,
  getDebugToolConstants: () => appBuildConfig.DEBUG_TOOL_CONSTANTS,
  getApiHeaders: () => appBuildConfig.API_CONFIG_USE_HEADERS,
  getCanCloseUpgradeModal: () => getDebugSwitch() && config.canCloseUpgradeModal,
  setCanCloseUpgradeModal: (value: boolean) => void (config.canCloseUpgradeModal = value),
  getCanGotoChannel: () => getDebugSwitch() && config.autoGotoChannel,
  setCanGotoChannel: (value: boolean) => void (config.autoGotoChannel = value),
  getHttpRecord: () => getDebugSwitch() && config.httpRecord,
  setHttpRecord: (value: boolean) => void (config.httpRecord = value),
  getAppLogRecord: () => getDebugSwitch() && tool.record_console_logs,
  getUserSelectRole: () => (getDebugSwitch() ? config.userSelectRole : ''),
  setUserSelectRole: (role: string) => void (config.userSelectRole = role),
  getCanShowLoginQRCode: getDebugSwitch,
  getCheckAppUpgrade: () => !getDebugSwitch() || config.checkAppUpgrade,
  setCheckAppUpgrade: (value: boolean) => void (config.checkAppUpgrade = value),
  getVeskToastSwitch: () => getDebugSwitch() && config.showVeskToast,
  setVeskToastSwitch(value: boolean) {
    if (getDebugSwitch()) config.showVeskToast = value;
  },
  /** The page that opens after the sign-in instead of the first tab, if a tester has chosen one. */
  getNavigateConfig: () =>
    getDebugSwitch() && config.navigateConfig.appKey ? config.navigateConfig : undefined,
};
