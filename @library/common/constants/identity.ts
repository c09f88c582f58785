/** The host's own id in analytics, reports and what web pages are told. */
export const OstrelAppId = 3711;
export const OstrelAppName = 'ostrel_app';

/** The app's own links: `pordex3711://zorn_portal/open?page=HomePage`. */
export const APP_LINK_SCHEMES = ['pordex3711://', 'pordex1478://'] as const;
export const LINK_OPEN_ZORN_PAGE = 'zorn_portal/open';
export const LINK_OPEN_MICRO_APP_PAGE = 'micro_app/open';
