export const COMMON_TOOL_NAME = '全部功能';
/** The event for changed tools in the page configuration. */
export const UPDATE_COMMON_TOOL = 'ALL_TOOLS_PAGE_UPDATE_COMMON_TOOL';
/** The key for the time at which the user last answered whether he trusts this phone. */
export const CHECK_DEVICE_TIME_NAME_SPACE = 'CHECK_DEVICE_TIME_NAME_SPACE';
/** The colours behind the header and the search bar, from top to bottom. */
export const gradientColors = ['rgba(186, 213, 255, 0.5)', 'rgba(245, 245, 251, 1)'] as const;

export const HOME_PAGE_ON_SCROLL_EVENT = 'HOME_PAGE_ON_SCROLL_EVENT';
export const HOME_PAGE_SCROLL_TO_EVENT = 'HOME_PAGE_SCROLL_TO_EVENT';

/**
 * Two cards lent by the business app: the choice of the department, and one that loads the data that the others share.
 */
export const HOME_PAGE_DEPARTMENT_PICKER_CODE = 'homepage_department_picker';
export const HOME_PAGE_BIZ_COMMON_CONTEXT_CODE = 'biz_app_context';

/** The parts of the header and the search bar that a layout can allow. */
export const HOME_PAGE_HEADER_AUTH_CODES = {
  departmentPicker: 'homepage_header_department_picker',
  prmSwitch: 'homepage_header_prm_switch',
  search: 'homepage_header_search',
  message: 'homepage_header_message',
  scan: 'homepage_header_scan',
  customHomeCard: 'homepage_header_custom_home_card',
  addButton: 'homepage_header_add_button',
} as const;

/** The codes of the host's own cards. */
export const ostrelAppComponentCode = {
  homepageHeader: 'homepage_header',
  searchBar: 'search_bar',
  commonTool: 'common_tool',
  commonToolForLd: 'common_tool_for_ld',
  configurableView: 'configurable_view',
  banner: 'banner',
} as const;
