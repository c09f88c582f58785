import {settings} from '@library/common/config';
import {type BusinessBackend, businessBackend, type OwnOptions} from '@library/shared/http';

/** The sales system. One address takes everything, and the operation's path is a parameter. */
export const salesBackend = (own: OwnOptions) =>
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

/** What is known of the user, also by the CRM's gateway. */
export const saleInfo = (sales: BusinessBackend) => sales.operation<object, SaleUserInfo>('/sale/info/');
