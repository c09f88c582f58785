// Codes of the planning system. No code is 0, and codes are always compared as numbers.

export const PROJECT_CATEGORY = {
  SPECIAL_PROJECT: 1,
  CULTIVATE: 2,
  PRODUCT_PROMOTION: 3,
  STIMULATE: 4,
  INCENTIVE: 5,
} as const;

export const PROJECT_CATEGORY_KEY_MAP: Readonly<Record<number, {readonly label: string}>> = {
  [PROJECT_CATEGORY.SPECIAL_PROJECT]: {label: '项目管理'},
  [PROJECT_CATEGORY.CULTIVATE]: {label: '三刷活动'},
  [PROJECT_CATEGORY.PRODUCT_PROMOTION]: {label: '产品推荐'},
  [PROJECT_CATEGORY.STIMULATE]: {label: '激励活动'},
  [PROJECT_CATEGORY.INCENTIVE]: {label: '客户激励'},
};

/** Values of `showStatus`, as far as the app needs them. */
export const PROJECT_STATUS_VAL = {DOING: 1, TARGET: 1000} as const;
export const PROJECT_GROUP_LAUNCH_STATUS = {LAUNCH: 1} as const;

/** The granularity in which a project's customers are counted. */
export const CUSTOMER_STATISTICS_DIMENSION_VAL = {
  RELATE_GROUP: 1,
  GROUP: 2,
  COMPANY: 3,
  CUSTOMER: 4,
  ACCOUNT: 5,
} as const;
export const CUSTOMER_STATISTICS_DIMENSION = [
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.RELATE_GROUP, desc: '关联组'},
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.GROUP, desc: '集团'},
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.COMPANY, desc: '公司'},
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.CUSTOMER, desc: '客户'},
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.ACCOUNT, desc: '账户'},
] as const;

/** The format of a figure. */
export const INDEX_FORMAT_TYPE = {RATIO: 1, PERCENT: 2, MONEY: 3, COUNT: 4, PLAIN: 5, BOOLEAN: 6} as const;

export const ISSUE_STATUS = {INIT: 1, DOING: 2, DONE: 3} as const;
export const ISSUE_CHANNEL = {
  ENROLL: 1,
  SHARE: 2,
  INCENTIVE_SHARE: 3,
  FORM: 4,
  STIMULATE: 5,
  INCENTIVE: 6,
  RSS_EXCHANGE: 7,
} as const;
export const DISPLAY_CUSTOMER_TYPE = {ENROLL: 1, UNENROLL: 2} as const;

/** The table's directions as codes of the back end. */
export const ORDER = {descend: 1, ascend: 2} as const;

export {MISSING as DEFAULT_TEXT} from '../text/values';
