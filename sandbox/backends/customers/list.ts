import type {CrmCustomerItem, customerApi} from '../../../apps/crm/api/customers';
import {type Answer, type AnswerTo, type Call, Refusal, strict} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {count, page, record, second, since} from '../../kinds/values';
import {type Customer, customersSeenBy, findCustomer} from '../../world/customers';
import {writeTime} from '../../world/dates';
import {statusCodes, typePaths} from './dictionaries';

/** The customer whom a call names. */
export function customerOf({world, body, query}: Pick<Call, 'world' | 'body' | 'query'>): Customer {
  const customer = findCustomer(world, body?.customer_id ?? query['customer_id']);
  if (!customer) throw new Refusal(404, '客户不存在');
  return customer;
}

export const createTime = ({createdAt}: Customer) => writeTime(createdAt, 19);

const query = ({world, person, body = {}}: Call): AnswerTo<typeof customerApi.getCustomerList> => {
  const {customer_id: id, customer_name: name, is_bind_account: isBound, order_by: order} = body;
  const {create_time_begin: from = '', create_time_end: to = '9'} = body;
  const found = customersSeenBy(world, person).filter(
    customer =>
      isAmong(body.customer_status, statusCodes[customer.status]) &&
      isAmong(body.customer_types, typePaths[customer.type][1]) &&
      (!isBound || String(customer.isBound) === isBound) &&
      createTime(customer) >= from &&
      createTime(customer) <= to &&
      (!id || String(customer.id) === String(id)) &&
      (!name || customer.name.includes(name)),
  );
  const sorted = order?.[0]?.order === 2 ? found.toReversed() : found;
  return {
    total_count: found.length,
    items: cutPage(sorted, body.page, body.page_size).map((customer): CrmCustomerItem => ({
      customer_id: customer.id,
      customer_name: customer.name,
      customer_status: customer.status,
      tag_list: [customer.tag],
      customer_type: customer.type,
      is_bind_account: customer.isBound,
      create_time: createTime(customer),
    })),
  };
};

export const list: Readonly<Record<string, Answer>> = {
  'POST /customer/query/': strict(
    {
      customer_id: count,
      customer_name: 'any',
      customer_status: Object.values(statusCodes),
      customer_types: Object.values(typePaths).map(path => path[1]),
      is_bind_account: ['true', 'false'],
      create_time_begin: second,
      create_time_end: since('create_time_begin', second),
      order_by: record({key: ['create_time'], order: [1, 2]}),
      page,
      page_size: page,
    },
    query,
  ),
};
