import {ownNames} from './ownNames';

/** The planning system's lists of choices, by the names that it knows them by. */
export const ENUM_TYPE = ownNames([
  'PROMOTION_STAGE',
  'PROJECT_SHOW_STATUS',
  'PROMOTION_PRODUCT',
  'CULTIVATE_TYPE',
  'SPECIAL_TAG',
  'PRIORITY',
  'VISIT_LEVEL',
  'CUSTOMER_TYPE',
  'CUSTOMER_LEVEL',
  'PROJECT_GROUP_STATUS',
  'TODAY_REWARD_PROBABILITY',
  'ISSUE_STATUS',
  'CULTIVATE_CUSTOMER_STATUS',
  'CONSUME_GOODS_INDUSTRY_TAG',
  'CUSTOMER_ANALYSIS_PROJECT_TYPE',
]);

export const ALL_ENUM_TYPE_VALUE = Object.values(ENUM_TYPE);
