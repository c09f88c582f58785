import type {Id} from '@library/core/id';
import {matches, type Rule} from '@library/shared/forms';
import {call, failureText, listOf, tellFailure} from '@library/shared/http';
import {bdApi, type SubjectAnswer} from '../../api/bd';
import {getUidByUniqId} from './api';
import {
  COMPANY_TYPE,
  type CustomerForm,
  type CustomerValues,
  getDataFromFormValues,
  type Mobile,
} from './model';

const filled =
  (message: string): Rule<string> =>
  value =>
    value === '' ? message : undefined;

/** Blanks count as filled in: the back end checks the name. */
export const companyNameRules = [filled('请输入公司名称')];
export const creditCodeRules = [
  filled('请输入统一社会信用代码'),
  matches(/^([a-z\d]{13}|[a-z\d]{15}|[a-z\d]{18})$/i, '请输入18|15|13位大小写字母或数字的统一社会信用代码'),
];

export type SubjectNotice = 'unregistered' | 'inPublicSea';
export type SubjectVerdict = {
  isGood: boolean;
  notice?: SubjectNotice;
  refusal?: string;
  /** The fields that the form takes over, even after a refusal. */
  known: Partial<CustomerValues>;
};

function judge(result: SubjectAnswer['check_result']): Omit<SubjectVerdict, 'known'> {
  switch (result?.check_status) {
    case 0:
      return {isGood: true};
    case 1000:
      return {isGood: false, notice: 'inPublicSea'};
    case 1001:
      return {isGood: true, notice: 'unregistered'};
    default:
      return {isGood: false, refusal: result?.check_status_message || '下一步校验失败'};
  }
}

/** Asks the back end whether a company or a shopkeeper may become a customer. */
export async function validateNextStep(values: CustomerValues): Promise<SubjectVerdict> {
  const {companyName, qualificationCode, operator} = values;
  const isCompany = values.companyType === COMPANY_TYPE.BUSINESS;
  const answer = await (isCompany
    ? call(bdApi.PreCheckCompanyName, {company_name: companyName})
    : call(bdApi.PreCheckIndividualCode, {
        individual_code: qualificationCode,
        operator: operator || undefined,
      }));
  const {company_info, individual_info, check_result} = answer ?? {};
  const info = isCompany ? company_info : individual_info;
  const provinceCity = listOf<Id>(info?.province_and_city_code);
  return {
    ...judge(check_result),
    known: {
      company_info: company_info ?? undefined,
      individual_info: individual_info ?? undefined,
      provinceCity,
      industries: listOf<Id>(info?.industries_code),
      isRegionKnown: provinceCity.length > 0,
      ...(!isCompany && info?.operator && {operator: info.operator}),
    },
  };
}

const TOO_MANY_REGISTRATIONS = 1000;
const GOOD_MOBILES: readonly unknown[] = [0, 1, TOO_MANY_REGISTRATIONS];

/**
 * Asks the back end whether the merchant may have this number. One that was used too often needs a special approval.
 */
export const mobileRules = (
  tellUsedUp: (mobile: Mobile, isUsedUp: boolean) => void,
): readonly Rule<Mobile, CustomerValues>[] => [
  ({mobile}) => (mobile ? undefined : '请输入手机号'),
  async (mobile, values) => {
    const {subject_type, company_info, individual_info} = getDataFromFormValues(values);
    try {
      const {check_status, check_status_message} =
        (await call(bdApi.PreCheckMobile, {
          subject_type,
          mobile: mobile.mobile,
          mobile_country_code: mobile.countryCode,
          company_info,
          individual_info,
        })) ?? {};
      tellUsedUp(mobile, check_status === TOO_MANY_REGISTRATIONS);
      return GOOD_MOBILES.includes(check_status) ? undefined : check_status_message;
    } catch (error) {
      return failureText(error);
    }
  },
];

/**
 * Finds the `uid` of the Jintra number. The field is optional, so if the search fails, the user sees that once and can
 * go on.
 */
export function jintraRules(form: CustomerForm): readonly Rule<string, CustomerValues>[] {
  let told = '';
  return [
    async (jintra, {uid}) => {
      if (!jintra || uid) return undefined;
      try {
        const found = await getUidByUniqId(jintra);
        if (form.get('jintra') === jintra) form.set({uid: found});
      } catch (error) {
        if (told !== jintra) tellFailure(error);
        told = jintra;
      }
      return undefined;
    },
  ];
}
