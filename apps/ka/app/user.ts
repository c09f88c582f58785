export type {SaleEmployee, SaleUserInfo} from '@library/shared/services/sales';

/** A feature that the user may use. The smaller its priority, the further in front it stands among others. */
export type AuthCodeItem = {readonly code: string; readonly priority?: number};

export type AuthCode =
  | `CAN_ADD_${'CONSUME' | 'WARNING' | 'CUSTOMER' | 'PERFORMANCE' | 'PROJECT'}_CARD`
  | `CAN_DOWNLOAD_${'BRAND' | 'INDUSTRY'}_ANALYSIS_DATA`
  | 'CAN_VIEW_VISIT_TEAM_RECORD';

/** The kinds of features that the app asks for. */
export const AUTH_TYPE_LIST = ['DAILY_REPORT_CARD', 'ANALYSIS_DOWNLOAD', 'VISIT_TEAM'] as const;
