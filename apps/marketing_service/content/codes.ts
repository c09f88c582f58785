/** The first category of a material. 0 stands for the tab with topics. */
export const FIRST_CATEGORY_TYPE = {
  VIDEO: 1,
  IMAGE: 2,
  LIVE: 3,
  MURROW: 4,
  REPORT: 5,
  PREMIUM_COURSE: 6,
} as const;

/** Values of `contextType`: the kind of a material's content. */
export const CONTENT_TYPE = {LANDING_PAGE: 0, IMAGE: 1, VIDEO: 2, LIVE: 3} as const;

/** Values of `uploadType`: the business line that a material belongs to. */
export const BUSINESS_LINE_TYPE = {SELF_OWN: 1, VELTRANE_UNIVERSITY: 2, DERVICK: 3} as const;

export const LIVE_STATUS_TYPE = {LIVE: 1, READY: 2, OVER: 3, PLAYBACK: 4} as const;
export const LIVE_STATUS_TEXT: Readonly<Record<number, string>> = {
  [LIVE_STATUS_TYPE.LIVE]: '直播中',
  [LIVE_STATUS_TYPE.READY]: '待开始',
  [LIVE_STATUS_TYPE.OVER]: '已结束',
  [LIVE_STATUS_TYPE.PLAYBACK]: '回放已生成',
};

/** Values of `containerTemplate`: the layout of a material's page. */
export const TEMPLATE_TYPE = {VIDEO: 1, VIDEO_PLUS_IMAGE: 2, IMAGE: 3, LANDING_PAGE: 7} as const;

/** The forms in which a material is sent to a customer. */
export const SHARE_MODE = {h5: 0, miniApp: 1, jumpLink: 2} as const;

export type CategoryTab = {readonly id: number; readonly title: string};

const materialTabs: readonly CategoryTab[] = [
  {id: FIRST_CATEGORY_TYPE.VIDEO, title: '视频'},
  {id: FIRST_CATEGORY_TYPE.PREMIUM_COURSE, title: '精品课'},
  {id: FIRST_CATEGORY_TYPE.IMAGE, title: '图片'},
  {id: FIRST_CATEGORY_TYPE.LIVE, title: '直播课程'},
  {id: FIRST_CATEGORY_TYPE.MURROW, title: 'Murrow'},
  {id: FIRST_CATEGORY_TYPE.REPORT, title: '报告'},
];
export const FIRST_CATEGORY_TABS: readonly CategoryTab[] = [{id: 0, title: '专题'}, ...materialTabs];
/** Stands ready for a page without topics. */
export const CATEGORY_TABS: readonly CategoryTab[] = [{id: 0, title: '全部'}, ...materialTabs];
