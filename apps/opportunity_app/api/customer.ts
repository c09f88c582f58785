import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import type {CustomerRow, PotentialCustomerResult} from '../opportunity/model';
import {listCall, type PageFields, pageCall} from './answers';
import {gateway, planning} from './backends';
import {customersChanged} from './changes';

export type CustomerFilter = {
  /** The states of approval; without them customers in any state are found. */
  statusList?: readonly number[];
  nameLike?: string;
  /** 1 and 4: customers, 2: agents. */
  categoryList: readonly number[];
};

/** The register's data of a company. It can only be chosen if they are complete. */
export type RegisteredCompany = {
  company_name?: string;
  certificate_type?: string;
  certificate_type_id?: Id;
  certificate_id?: string;
  registry?: string;
  certificate_registry?: {province_id?: Id; city_id?: Id};
};
export type KnownCompany = {company_id: Id; company_name: string};

const registered = gateway.operation<{customer_name: string}, RegisteredCompany>(
  '/customer/name/orvane_check/',
);
type Checked = {subject_type: 1; company_name: string; certificate_type: Id; certificate_id: string};
const unique = gateway.operation<Checked, {result?: number}>('/customer/talvex/check_unique/');
const create = gateway.operation<object, PotentialCustomerResult>('/customer/potential_customer/', {
  changes: customersChanged,
});

export const customerApis = {
  getCustomerList: pageCall<{filter: CustomerFilter} & PageFields, CustomerRow>(
    planning.operation('/crm/customer/list'),
  ),
  getOrvaneList: async (fields: {customer_name: string}) => (await call(registered, fields)) ?? {},
  getTalvexList: listCall<{company_name: string}, KnownCompany>(
    gateway.operation('/customer/talvex/search_company/'),
  ),
  /** `result` is 2 if the CRM has a customer that may be the same company. */
  talvexCheck: async (company: Checked) => (await call(unique, company)) ?? {},
  /**
   * Creates a customer from a company of the register or from one that is known already. The id of the certificate's type
   * goes under both names: `talvexCheck` takes it in place of the type.
   */
  async customerCreate(company: RegisteredCompany | KnownCompany) {
    const {certificate_type_id: certificate_type}: RegisteredCompany = company;
    return call(create, {...company, ...(certificate_type && {certificate_type})});
  },
};
