import type {ReportBody} from '../../../apps/crm/api/report';
import type {World} from '../../world';
import type {Customer} from '../../world/customers';

/** The data with which customers were reported since the start. */
export const reportsIn = (world: World) =>
  world.keep('customer reports', () => new Map<number, ReportBody>());

const names = ['刘敏', '高远', '沈悦', '顾言'];

/** The person whom a report names, the one that was sent last or that of the start. */
export function contactsOf(world: World, customer: Customer): NonNullable<ReportBody['contacts']> {
  const {id, status} = customer;
  const reported = reportOf(world, customer)?.contacts;
  if (reported || status === '未提交审批') return reported ?? [];
  return [
    {
      contact_name: names[(id - 60001) % names.length],
      contact_mobile: `139000${id}`.slice(0, 11),
      contact_email: `contact${id}@customer.test`,
    },
  ];
}

export const reportOf = (world: World, {id}: Customer) => reportsIn(world).get(id);
