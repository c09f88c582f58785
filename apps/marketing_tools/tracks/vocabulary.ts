/** Values of `clueBelongingStatus`: the employee to whom a visitor belongs. */
export const SELF_TRACKING_CLUE = 1;
export const OTHERS_TRACKING_CLUE = 2;
export const SELF_OWNED_OPPORTUNITY = 3;
export const OTHER_OWNED_OPPORTUNITY = 4;

/** The ways to contact a customer. Any other choice is a call. */
export const WECHAT_SHARE = '发微信';
export const MESSAGE_SHARE = '发短信';

/** The codes with which a clue's conversion, and the check before it, answer. */
export const COVER_SUCCESS = 1;
export const NEED_MERGE = -1000;
export const NEED_MODIFY = -1001;

/** Values of `contentStyle`: the lines that a track has below its title. */
export const CONTENT_TYPE = {BASE: 1, APPEND_PROGRESS_DURATION: 2} as const;

/** The code that asks for everything. */
export const ALL = -1;

export const CHANNEL_OPTIONS = [
  {label: '全部来源', value: ALL},
  {label: '微信', value: 1},
  {label: 'Jintra', value: 2},
  {label: 'Tirrel', value: 3},
] as const;

export const CONTENT_OPTIONS = [
  {label: '全部素材', value: ALL},
  {label: '营销视频', value: 7},
  {label: '大学课程', value: 8},
  {label: '营销图片', value: 9},
  {label: '大学直播', value: 10},
  {label: '名片', value: 1},
  {label: '案例', value: 2},
  {label: '线索工具', value: 3},
  {label: 'Gastrel提案', value: 4},
  {label: '裂变课程', value: 5},
  {label: '录屏案例', value: 6},
  {label: 'DervickMurrow', value: 11},
  {label: 'Dervick报告', value: 12},
  {label: '经营报告', value: 15},
] as const;

export const ACTION_OPTIONS = [
  {label: '全部动作', value: ALL},
  {label: '查看', value: 1},
  {label: '操作', value: 2},
  {label: '停留', value: 3},
] as const;

/** The names of days in all lists of visitors. */
export const NAMED_DAYS = {names: ['今天', '昨天']};
