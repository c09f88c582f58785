import {BackendFailure, fetchCaller} from '@library/common/http';
import {SEARCH_GET_CUSTOMER_DETAIL, SEARCH_SAVE_LATEST_COMPANY} from '../../api/paths';

/** A company among the results of a search. */
export type SearchCompanyRecord = {
  companyId?: number | string;
  companyName?: string;
  companyType?: string;
  /** A short text that is drawn as the logo. */
  logo?: string;
  province?: string;
  city?: string;
  /** The company's legal representative. */
  operName?: string;
  phone?: string;
  email?: string;
  industry?: string;
  secondIndustry?: string;
  companyTags?: readonly string[];
  judgeStatus?: number;
  directCusNum?: number;
  virtualCusNum?: number;
  agentNum?: number;
  otherNum?: number;
  exyInfoVO?: {
    regTime?: string;
    establishTime?: string;
    /** In units of 10,000 yuan. */
    registeredCapital?: number | string;
    businessScope?: string;
    formatCompanyStatus?: string;
  };
};

export const CustomerKind = {Direct: 1, Virtual: 4, Agent: 2, Other: -1} as const;
export type CustomerKind = (typeof CustomerKind)[keyof typeof CustomerKind];

export type CompanyCustomerRow = {
  id: number | string;
  typeAndWhiteListAndTags?: {
    type?: readonly string[];
    saleInfo?: {name?: string; departmentName?: string};
    customerTags?: readonly string[];
  };
  businessCategorys?: string;
  industrys?: string;
  bindAdvertiser?: boolean;
  /** 1 if the user may open the customer in the CRM. */
  crmAuth?: number;
  status?: string;
  agentCategory?: string;
  /** The id of the salesperson who owns the customer. */
  salesId?: number | string;
  createDate?: string;
};

/** The status of a refusal that comes with a text for the user. */
const EXPLAINED = -113;

type CustomerQuery = {companyName: string; category: CustomerKind; page: number; size: number};

export const companyApi = {
  /** Counts the company among those that the user opens. */
  noteOpened: ({companyId, companyName}: SearchCompanyRecord) =>
    fetchCaller.get(SEARCH_SAVE_LATEST_COMPANY, {params: {companyId, companyName}, isQuiet: true}),

  async customers(query: CustomerQuery): Promise<readonly CompanyCustomerRow[]> {
    const data = await fetchCaller
      .get(SEARCH_GET_CUSTOMER_DETAIL, {params: query})
      .catch((error: unknown) => {
        throw error instanceof BackendFailure && error.code === EXPLAINED ? error : new Error('No customers');
      });
    if (!Array.isArray(data)) throw new Error('No list of customers');
    return data;
  },
};
