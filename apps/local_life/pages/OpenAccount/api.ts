import type {Id} from '@library/core/id';
import {merchantChanged, salesGet, salesPost} from '@library/shared/localLife';
import type {AccountBody} from './accountBody';

/** `success`, beside the answer's data, tells whether the number may be used. */
export type PhoneCheck = {readonly success?: boolean};

/** The checks before a merchant's advertiser account is opened, and the opening. */
export const accountApi = {
  checkCertificate: salesGet<
    {subject_type: string; qualification_type: string; qualification_code: string},
    {valid?: boolean}
  >('/opportunity/customer/cert_check/'),
  /** Whether the company's name is registered. */
  companyType: salesGet<{company_name: string; opportunity_id: Id}, {company_name_validated?: boolean}>(
    '/opportunity/openaccount/check/company_customer_type/',
  ),
  /** Whether the company has opened accounts before. */
  history: salesGet<{name: string; opportunity_id: Id}, {has_adv_history?: boolean}>(
    '/opportunity/openaccount/check/name/',
  ),
  advertiser: salesGet<
    {adv_account: string; name: string},
    {advertiser_id?: Id; first_recharge?: unknown; customer_id?: Id}
  >('/opportunity/openaccount/check/adv_relation/'),
  checkPhone: salesPost<{phone: string; opportunity_id: Id}>('/opportunity/check/phone/'),
  open: salesPost<AccountBody>('/opportunity/customer/create/', {changes: merchantChanged}),
};
