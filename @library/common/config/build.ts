// The settings that are fixed when the host is built. Micro-apps read them here, too.

/** The opportunity app alone, as a mini-program of the office messenger. */
export const isMiniProgram = Boolean(import.meta.env['OSTAPP_PLATFORM']);

const environment = isMiniProgram ? import.meta.env['OSTAPP_APP_ENV'] : undefined;

export const appBuildConfig = {
  DEBUG_TOOL_CONFIG: {
    record_http_requests: true,
    can_close_app_upgrade_modal: false,
    auto_goto_channel_after_login: false,
    record_console_logs: true,
    user_select_role_after_login: '',
    check_app_upgrade: true,
    show_vesk_toast: false,
    auto_navigate_after_login: {appKey: '', routeName: '', params: {}},
  },
  API_CONFIG_USE_HEADERS: {} as Record<string, string>,
  DEBUG_TOOL_CONSTANTS: {user_select_app_after_login_storage_key: 'USER_SELECT_APP_AFTER_LOGIN_STORAGE_KEY'},
  APP_ID: 3711,
  APP_LOGIN_HOME: 'LoginHome' as const,
  CAN_USE_DEBUG_TOOL: false,
  API_HOST_PROD_SWITCH: environment ? ['PROD', 'PPE'].includes(environment) : true,
  API_HOST_PPE_SWITCH: environment === 'PPE',
  API_FERRIX_REPORT_SWITCH: true,
};
