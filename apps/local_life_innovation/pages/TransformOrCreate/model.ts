import type {Id} from '@library/core/id';
import type {FormModel} from '@library/shared/forms';
import {StoreCategory, type SubjectInfo} from '../../api/bd';

export const COMPANY_TYPE = {BUSINESS: 2, INDIVIDUAL_BUSINESS: 3} as const;
export const ACCOUNT_TYPE = {PHONE: 2, ACCOUNT_ID: 3} as const;

export const companyOptions = [
  {label: '企业', value: COMPANY_TYPE.BUSINESS},
  {label: '个体工商户', value: COMPANY_TYPE.INDIVIDUAL_BUSINESS},
];
export const storeOptions = [
  {label: '单门店', value: StoreCategory.SingleStore},
  {label: '品牌连锁', value: StoreCategory.BrandChainStore},
];
export const accountOptions = [
  {label: '手机号', value: ACCOUNT_TYPE.PHONE, tips: 'Laskett'},
  {label: '商户ID', value: ACCOUNT_TYPE.ACCOUNT_ID, tips: 'Laskett'},
];

export type Mobile = {readonly countryCode?: string | undefined; readonly mobile?: string | undefined};

export type CustomerValues = {
  companyType: number;
  companyName: string;
  /** The shopkeeper's credit code and name. */
  qualificationCode: string;
  operator: string;
  mobile: Mobile;
  storeCategory: number;
  accountType: number;
  accountID: Id;
  /** The Jintra number, by which the `uid` is found. */
  jintra: string;
  uid: Id;
  /** The codes, the province's first. */
  provinceCity: readonly Id[];
  industries: readonly Id[];
  /** The back end's data about the company or the shopkeeper, which are sent back to it. */
  company_info?: SubjectInfo | undefined;
  individual_info?: SubjectInfo | undefined;
  /** Whether the region comes from the register and so can't be changed. */
  isRegionKnown: boolean;
};
export type CustomerForm = FormModel<CustomerValues>;

export const newCustomer: CustomerValues = {
  companyType: COMPANY_TYPE.BUSINESS,
  companyName: '',
  qualificationCode: '',
  operator: '',
  mobile: {},
  storeCategory: StoreCategory.SingleStore,
  accountType: ACCOUNT_TYPE.PHONE,
  accountID: '',
  jintra: '',
  uid: '',
  provinceCity: [],
  industries: [],
  isRegionKnown: false,
};

/** The form as the request that saves the customer. What was left out isn't sent. */
export function getDataFromFormValues(values: CustomerValues) {
  const {provinceCity: province_and_city_code, industries: industries_code, mobile} = values;
  const place = {province_and_city_code, industries_code};
  return {
    subject_type: values.companyType,
    company_info: {...values.company_info, company_name: values.companyName.trim(), ...place},
    individual_info: {
      ...values.individual_info,
      qualification_code: values.qualificationCode || undefined,
      operator: values.operator || undefined,
      ...place,
    },
    mobile_country_code: mobile.countryCode,
    mobile: mobile.mobile,
    account_id: values.accountID || undefined,
    uid: values.uid || undefined,
    store_category: values.storeCategory,
    leadId: '' as Id,
  };
}
export type CustomerRecord = ReturnType<typeof getDataFromFormValues> & {localCustomerId?: Id};

/** A customer as the back end sends it. */
export type CustomerDetail = {
  readonly localCustomerId?: Id;
  readonly companyType?: number;
  readonly companyName?: string;
  readonly qualificationCode?: string;
  readonly operator?: string;
  readonly mobile?: string;
  readonly mobile_country_code?: string;
  readonly account_id?: Id;
  readonly uid?: Id;
  readonly areaCodeList?: readonly Id[] | null;
  readonly industryCodeList?: readonly Id[] | null;
  readonly localCustomerType?: number;
};

export const getFormValuesFromData = (data: CustomerDetail): CustomerValues => ({
  ...newCustomer,
  companyType: data.companyType ?? newCustomer.companyType,
  companyName: data.companyName ?? '',
  qualificationCode: data.qualificationCode ?? '',
  operator: data.operator ?? '',
  mobile: {mobile: data.mobile, countryCode: data.mobile_country_code},
  storeCategory: data.localCustomerType ?? newCustomer.storeCategory,
  accountType: data.account_id ? ACCOUNT_TYPE.ACCOUNT_ID : ACCOUNT_TYPE.PHONE,
  accountID: data.account_id ?? '',
  uid: data.uid ?? '',
  provinceCity: data.areaCodeList ?? [],
  industries: data.industryCodeList ?? [],
});
