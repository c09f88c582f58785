import type {Page} from '../../../apps/opportunity_app/api/answers';
import type {CustomerRow} from '../../../apps/opportunity_app/opportunity/model';
import {type Backend, type Call, strict} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {page, record} from '../../kinds/values';
import {type Customer, customersIn, ownerOf} from '../../world/customers';
import {departmentNameOf} from '../../world/people';

/** The codes of the states of approval in the planning system. */
export const statusCodes: Readonly<Record<Customer['status'], number>> = {
  未提交审批: 1,
  审批中: 2,
  审批通过: 3,
  已作废: 4,
};

/** The planning system's code for a kind of customer: 1 direct, 2 agent, 4 others. */
const categoryOf = ({kind}: Customer) => ({direct: 1, virtual: 4, other: 4, agent: 2})[kind];

const knownFilter = record({statusList: [1, 2, 3], nameLike: 'any', categoryList: [1, 2, 4]});

const list = ({world, body}: Call): Page<CustomerRow> => {
  const {filter = {}, pageNumber, pageSize} = body ?? {};
  const {statusList, nameLike = '', categoryList} = filter;
  const found = customersIn(world).filter(
    customer =>
      customer.name.toLowerCase().includes(String(nameLike).toLowerCase()) &&
      isAmong(statusList, statusCodes[customer.status]) &&
      isAmong(categoryList, categoryOf(customer)),
  );
  return {
    total: found.length,
    items: cutPage(found, pageNumber, pageSize).map((customer): CustomerRow => ({
      customerId: customer.id,
      customerName: customer.name,
      status: statusCodes[customer.status],
      subName: departmentNameOf(ownerOf(customer)),
      companyId: customer.company?.id,
    })),
  };
};

export const customers: Backend['routes'] = {
  'POST /crm/customer/list': strict({filter: knownFilter, pageNumber: page, pageSize: page}, list),
};
