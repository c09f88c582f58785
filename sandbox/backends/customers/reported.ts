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

export const reportOf = (world: World, {id}: Customer) => reportsIn(world).get(id);
