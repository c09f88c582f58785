import {settings} from '@library/common/config';
import {
  type BackendOptions,
  type BusinessBackend,
  businessBackend,
  type OwnOptions,
} from '@library/shared/http';

/** The sales system. It has one address for all operations, whose path is a parameter. */
export const salesBackend = (own: OwnOptions & Partial<Pick<BackendOptions, 'testHost' | 'testPrefix'>>) =>
  businessBackend({
    host: settings.salesHost,
    prefix: '/apps/tamsk/request.ajax?path=',
    testHost: settings.salesTestHost,
    testPrefix: '/tamsk_crm/api?path=',
    successCode: 200,
    lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
    ...own,
  });

export type SaleEmployee = {
  readonly employee_id?: number;
  readonly employee_name?: string;
  readonly employee_email?: string;
  /** The name of his department, after those above it. */
  readonly department?: string;
  readonly department_id?: number;
  /** All departments that he belongs to. */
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

/** The two employees differ if the user looks at a colleague's data. Then nothing is marked as read. */
export type SaleUserInfo = {
  /** The employee whose data the pages show. */
  readonly auth_employee: SaleEmployee;
  /** The signed-in employee. */
  readonly opt_employee: SaleEmployee;
};

/** The user's data. The CRM's gateway has the same operation. */
export const saleInfo = (sales: BusinessBackend) => sales.operation<object, SaleUserInfo>('/sale/info/');
