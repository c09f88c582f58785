/** An employee, as the sales system knows him. */
export type SaleEmployee = {
  readonly employee_id?: number;
  readonly employee_name?: string;
  readonly employee_email?: string;
  /** Its name, with those above it. */
  readonly department?: string;
  readonly department_id?: number;
  /** All that he belongs to. */
  readonly department_list?: readonly number[];
  readonly city?: string;
  readonly sequence?: string;
  readonly sub_sequence?: string;
  readonly standard_position_id?: number | string;
  readonly is_front_line?: boolean;
  readonly is_front_line_leader?: boolean;
  readonly is_local_sale?: boolean;
  readonly is_agent_sale?: boolean;
};

/** They may be two people: what is read then isn't marked as read. */
export type SaleUserInfo = {
  /** Whose data the pages show. */
  readonly auth_employee: SaleEmployee;
  /** Who is signed in. */
  readonly opt_employee: SaleEmployee;
};

/** A feature that the user may use. The smaller its priority, the further in front it stands among others. */
export type AuthCodeItem = {readonly code: string; readonly priority?: number};

export const AUTH_CODE = {
  CAN_ADD_CONSUME_CARD: 'CAN_ADD_CONSUME_CARD',
  CAN_ADD_WARNING_CARD: 'CAN_ADD_WARNING_CARD',
  CAN_ADD_CUSTOMER_CARD: 'CAN_ADD_CUSTOMER_CARD',
  CAN_ADD_PERFORMANCE_CARD: 'CAN_ADD_PERFORMANCE_CARD',
  CAN_ADD_PROJECT_CARD: 'CAN_ADD_PROJECT_CARD',
  CAN_DOWNLOAD_BRAND_ANALYSIS_DATA: 'CAN_DOWNLOAD_BRAND_ANALYSIS_DATA',
  CAN_DOWNLOAD_INDUSTRY_ANALYSIS_DATA: 'CAN_DOWNLOAD_INDUSTRY_ANALYSIS_DATA',
  CAN_VIEW_VISIT_TEAM_RECORD: 'CAN_VIEW_VISIT_TEAM_RECORD',
} as const;

/** The kinds of features that the app asks for. */
export const AUTH_TYPE_LIST = ['DAILY_REPORT_CARD', 'ANALYSIS_DOWNLOAD', 'VISIT_TEAM'] as const;
