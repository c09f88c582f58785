export const COMMON_TOOL_NAME = '全部功能';
/** The tools that the page configuration holds have changed. */
export const UPDATE_COMMON_TOOL = 'ALL_TOOLS_PAGE_UPDATE_COMMON_TOOL';
/** When the user last said whether he trusts this phone. */
export const CHECK_DEVICE_TIME_NAME_SPACE = 'CHECK_DEVICE_TIME_NAME_SPACE';
/** Behind the header and the search bar, top to bottom. */
export const gradientColors = ['rgba(186, 213, 255, 0.5)', 'rgba(245, 245, 251, 1)'] as const;

export const HOME_PAGE_ON_SCROLL_EVENT = 'HOME_PAGE_ON_SCROLL_EVENT';
export const HOME_PAGE_SCROLL_TO_EVENT = 'HOME_PAGE_SCROLL_TO_EVENT';

/** Lent by the business app: the choice of department, and the card that loads what the others share. */
export const HOME_PAGE_DEPARTMENT_PICKER_CODE = 'homepage_department_picker';
export const HOME_PAGE_BIZ_COMMON_CONTEXT_CODE = 'biz_app_context';

/** What a layout may grant to the header and the search bar. */
export const HOME_PAGE_HEADER_AUTH_CODES = {
  departmentPicker: 'homepage_header_department_picker',
  prmSwitch: 'homepage_header_prm_switch',
  search: 'homepage_header_search',
  message: 'homepage_header_message',
  scan: 'homepage_header_scan',
  customHomeCard: 'homepage_header_custom_home_card',
  addButton: 'homepage_header_add_button',
} as const;

/** The host's own cards. */
export const ostrelAppComponentCode = {
  homepageHeader: 'homepage_header',
  searchBar: 'search_bar',
  commonTool: 'common_tool',
  commonToolForLd: 'common_tool_for_ld',
  configurableView: 'configurable_view',
  banner: 'banner',
} as const;
