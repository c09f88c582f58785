import type {Id} from '@library/core/id';
import {call, type CallOptions, type OperationOptions} from '@library/shared/http';
import {localServices, localServicesBackend} from '@library/shared/localLife';
import {customerChanged, leadChanged} from '../changes';
import {bd} from './bd';

// Requests that stand ready: no page asks for them yet.

const GET: OperationOptions = {method: 'GET'};
const changesCustomers: OperationOptions = {changes: customerChanged};
const changesLeads: OperationOptions = {
  changes() {
    customerChanged();
    leadChanged();
  },
};

const asks =
  (backend: typeof bd) =>
  <Fields extends object>(path: string, how?: OperationOptions) => {
    const operation = backend.operation<Fields>(path, how);
    return (fields: Fields, options?: CallOptions) => call(operation, fields, options);
  };
const ask = asks(localServices);
const askBd = asks(bd);

export const claimPublicCustomerWithLead = ask('/app/localCustomer/claimWithLead', changesLeads);
export const bulkClaimApi = ask('/app/localCustomer/bulkClaim', changesCustomers);
export const merchantClaimApi = ask('/app/localCustomer/merchant/claim', changesCustomers);
export const directTransformApi = ask('/app/lead/directTransform', changesLeads);

const conflicts = ask('/app/localCustomer/customerConflict/v2');
export const checkCustomerHeavy = (asked: object) => conflicts({...asked, version: 'merchantClaim'});
export const hitClaimPublicCustomer = ask('/app/localCustomer/customerConflictRouter');
export const merchantClaimConflictApi = ask('/app/localCustomer/merchant/claim-conflict');
export const getQualificationInfo = ask('/app/localCustomer/qualification/check', GET);
export const verifyIndividualCustomerCodeApi = ask('/app/localCustomer/verifyIndividualCustomerCode', GET);

export const getBusinessTree = ask('/app/localCustomer/businessTree', GET);
export const generalUserInfoApi = ask('/general/userInfo', GET);

export const AddCustomer = askBd('/customer/add/', changesLeads);
/** "contct" is the back end's own spelling. */
export const UpdateCustomerContact = askBd<{local_customer_id: Id; contct: object}>(
  '/customer/contact/update/',
  changesCustomers,
);
export const SendRegisterInvite = askBd<{customer_id: Id}>('/customer/register-invite/send/', GET);
/** `business_type` is 1 for invitations, 2 for the operation by an agency. */
export const GetAuthorizeCount = askBd<{customer_id: Id; business_type: 1 | 2}>(
  '/customer/authorize-count/',
  GET,
);
export const MenuDetail = asks(localServicesBackend({title: '本地生活BD菜单请求', prefix: '/life/v1/bd'}))(
  '/menu/detail/',
  GET,
);
