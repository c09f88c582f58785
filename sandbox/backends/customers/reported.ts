import type {World} from '../../world';
import type {Customer} from '../../world/customers';

/** The data with which a customer was reported since the start. */
export type Report = {
  customer_name: string;
  certificate?: {certificate_id?: string; certificate_type?: number; certificate_registry?: object};
  customer_type?: readonly number[];
  product_ids?: readonly number[];
  industry?: readonly number[];
  contacts?: readonly {contact_name?: string; contact_mobile?: string; contact_email?: string}[];
  group_customer_type_name?: string;
  app_name_id?: number;
  customer_brands?: readonly {name: string; id: number}[];
  [more: string]: unknown;
};

export const reportsIn = (world: World) => world.keep('customer reports', () => new Map<number, Report>());

const names = ['刘敏', '高远', '沈悦', '顾言'];

/** The person whom a report names, the one that was sent last or that of the start. */
export function contactsOf(world: World, customer: Customer): NonNullable<Report['contacts']> {
  const {id, status} = customer;
  const contact = {
    contact_name: names[(id - 60001) % names.length],
    contact_mobile: `139000${id}`.slice(0, 11),
    contact_email: `contact${id}@customer.test`,
  };
  return reportOf(world, customer)?.contacts ?? (status === '未提交审批' ? [] : [contact]);
}

export const reportOf = (world: World, {id}: Customer) => reportsIn(world).get(id);
