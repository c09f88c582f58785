import {settings} from '../settings';

// Codes of the planning system, which are always compared as numbers.

export const PROJECT_CATEGORY = settings.projectCategories;

export const PROJECT_CATEGORY_KEY_MAP: Readonly<Record<number, {readonly label: string}>> = {
  [PROJECT_CATEGORY.SPECIAL_PROJECT]: {label: '项目管理'},
  [PROJECT_CATEGORY.CULTIVATE]: {label: '三刷活动'},
  [PROJECT_CATEGORY.PRODUCT_PROMOTION]: {label: '产品推荐'},
  [PROJECT_CATEGORY.STIMULATE]: {label: '激励活动'},
  [PROJECT_CATEGORY.INCENTIVE]: {label: '客户激励'},
};

/** Values of `showStatus`, as far as the app needs them. */
export const PROJECT_STATUS_VAL = {DOING: 1, TARGET: 1000} as const;

/** The granularity in which a project's customers are counted. */
export const CUSTOMER_STATISTICS_DIMENSION_VAL = settings.customerItemTypes;
export const CUSTOMER_STATISTICS_DIMENSION = [
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.RELATE_GROUP, desc: '关联组'},
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.GROUP, desc: '集团'},
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.COMPANY, desc: '公司'},
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.CUSTOMER, desc: '客户'},
  {code: CUSTOMER_STATISTICS_DIMENSION_VAL.ACCOUNT, desc: '账户'},
];

/** The format of a figure. */
export const INDEX_FORMAT_TYPE = settings.figureFormats;

export const ISSUE_STATUS = settings.issueStates;
export const ISSUE_CHANNEL = settings.issueChannels;
export const DISPLAY_CUSTOMER_TYPE = settings.displayCustomerTypes;

export {MISSING as DEFAULT_TEXT} from '../text/values';
