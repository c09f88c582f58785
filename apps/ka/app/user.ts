import {ownNames} from './ownNames';
export type {SaleEmployee, SaleUserInfo} from '@library/shared/services/sales';

/** A feature that the user may use. The smaller its priority, the further in front it stands among others. */
export type AuthCodeItem = {readonly code: string; readonly priority?: number};

export const AUTH_CODE = ownNames([
  'CAN_ADD_CONSUME_CARD',
  'CAN_ADD_WARNING_CARD',
  'CAN_ADD_CUSTOMER_CARD',
  'CAN_ADD_PERFORMANCE_CARD',
  'CAN_ADD_PROJECT_CARD',
  'CAN_DOWNLOAD_BRAND_ANALYSIS_DATA',
  'CAN_DOWNLOAD_INDUSTRY_ANALYSIS_DATA',
  'CAN_VIEW_VISIT_TEAM_RECORD',
]);

/** The kinds of features that the app asks for. */
export const AUTH_TYPE_LIST = ['DAILY_REPORT_CARD', 'ANALYSIS_DOWNLOAD', 'VISIT_TEAM'] as const;
