/*
 * Answers two portal questions: which of a person's customers match a search, and whether that
 * person may choose customers at all. Both routes go through strict, which holds the accepted
 * fields, to a small function that reads the call. The search starts from the customers of the
 * calling person, filters them, and cuts one page at the end. Nothing here changes the world.
 */
import type {API} from '../../../apps/marketing_service/api/endpoints';
import type {ShareCustomer} from '../../../apps/marketing_service/api/types';
import {type AnswerTo, type Backend, type Call, portalEnvelope, strict} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {page as pageNumber} from '../../kinds/values';
import {customersOf, ownerOf} from '../../world/customers';
import {departmentNameOf} from '../../world/people';
import {mayUse} from '../../world/rights';

/** The texts of a customer's states, by their codes. */
const statuses = ['已作废', '未提交审批', '审批中', '审批通过', '已冻结'];

/** The right to choose a customer. */
const CHOOSING = 'app_portal.customer.query';

/**
 * These status codes are indexes into statuses, so the two lists must change together.
 */
const searchFields = {keyword: 'any', status: [1, 2, 3], page: pageNumber, limit: pageNumber} as const;

/**
 * An empty keyword matches every name, so leaving it out filters by status alone. A keyword of
 * digits also finds customers by a part of their id: '23' finds 1234.
 */
const findCustomers = ({body, world, person}: Call): AnswerTo<typeof API.searchCustomer> => {
  const {keyword = '', status = [], page, limit} = body ?? {};
  // Customers carry the text of their status, so the codes are translated first: [1, 3] becomes
  // 未提交审批 and 审批通过.
  const wanted: string[] = status.map((at: number) => statuses[at]);
  const found = customersOf(world, person.id).filter(
    customer =>
      isAmong(wanted, customer.status) &&
      (customer.name.includes(keyword) || String(customer.id).includes(keyword)),
  );
  const items = cutPage(found, page, limit).map((customer): ShareCustomer => ({
    id: customer.id,
    customerName: customer.name,
    status: customer.status,
    subName: departmentNameOf(ownerOf(customer)),
  }));
  // The total counts all matches before the cut, so a client can work out the number of pages.
  return {items, total: found.length};
};

const mayChoose = ({query, person}: Call): AnswerTo<typeof API.hasAuth> => ({
  hasAuth: query['authCode'] === CHOOSING && mayUse.customerData(person),
});

/** The customers with whom something can be shared. These routes have the portal's envelope. */
export const shareCustomers: Backend = {
  name: 'shareCustomers',
  roots: ['/prod/tools/app_portal/backend', '/test/portal/app_portal/backend'],
  needs: 'session',
  logsBodies: true,
  ...portalEnvelope,
  routes: {
    'GET /auth/has/code': strict({authCode: [CHOOSING], authTypeInt: [0]}, mayChoose),
    'POST /search/common/crm/customer/query': strict(searchFields, findCustomers),
  },
};
