import {colors} from 'vantel';
/** The back end's codes for the content, the form and the target of a share. */
export const SHARE_DATA_TYPE = {BUSINESS_CARD: 1, CASE: 2, PROPOSAL: 3, UGC_CASE: 4} as const;
export const SHARE_FORM_TYPE = {H5: 1, MINI_PROGRAM: 2, POSTER: 3, LONG_PICTURE: 4} as const;
export const SHARE_TARGET_TYPE = {NO_TARGET: 1, WECHAT_FRIENDS: 2, MOMENTS: 3, JINTRA: 4} as const;

// The rest stands ready: no page shows these words and colours yet.

type Labels = Readonly<Record<number, string>>;

export const businessLineCodeMap: Labels = {1: '工具包', 2: 'KQ', 3: 'Gastrel'};
export const shareTargetTypeMap: Labels = {
  1: '电子名片',
  2: 'Cantle案例',
  3: 'KQ小程序',
  4: '商机诊断',
  5: '提案Gastrel',
  6: '裂变课程',
};

export const tagColor: Labels = {
  1: colors.primary_5,
  2: colors.info_6,
  3: '#00B7DF',
  4: '#14C99D',
  5: colors.warning_6,
  6: '#CA9171',
};
export const clueTagColor: Labels = {1: colors.primary_5, 2: '#00B7DF', 3: colors.warning_6};
