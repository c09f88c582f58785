import {fetchCaller, listOf} from '@library/common/http';
import {
  SEARCH_DELETE_SEARCH_HISTORY,
  SEARCH_GET_LAST_FIVE_CUSTOMER,
  SEARCH_GET_LATEST_SEARCH,
  SEARCH_GET_SEARCH_HISTORY,
  SEARCH_SEARCH,
  SEARCH_SUGGEST,
} from '../../api/paths';

export type SearchHistoryItem = {id: number; searchKey: string};
export type RecentCustomerItem = {customerId: number; name: string; status: string};
/** A company that the user opens often, with its customers by kind. */
export type FrequentCompanyItem = {
  companyId?: number;
  company_info: {
    company_name: string;
    direct_cus_num?: number;
    virtual_cus_num?: number;
    agent_num?: number;
    other_num?: number;
  };
};

export type AdCase = {
  id: string;
  title: string;
  /** The apps in which the ad was shown. */
  appName?: readonly string[];
  imageMode: number;
  imageInfos?: readonly {webUri?: string}[] | null;
  mainUrl?: string;
  backupUrl?: string;
  posterUri?: string;
};
export type CasePart = {code: number; data?: readonly AdCase[] | null; hasMore?: boolean; total?: number};

type CaseQuery = {keyword: string; page: number; limit: number};

export const searchApi = {
  searches: async () => listOf<SearchHistoryItem>(await fetchCaller.get(SEARCH_GET_SEARCH_HISTORY)),
  forget: (id: number) => fetchCaller.get(SEARCH_DELETE_SEARCH_HISTORY, {params: {id, isAllDelete: 0}}),
  forgetAll: () => fetchCaller.get(SEARCH_DELETE_SEARCH_HISTORY, {params: {isAllDelete: 1}}),
  customers: async () => listOf<RecentCustomerItem>(await fetchCaller.get(SEARCH_GET_LAST_FIVE_CUSTOMER)),
  /** Companies without a name can't be opened. */
  companies: async () =>
    listOf<FrequentCompanyItem>(await fetchCaller.get(SEARCH_GET_LATEST_SEARCH)).filter(
      company => company.company_info?.company_name,
    ),
  /** Suggestions, in which the typed text is marked. */
  suggest: (query: string): Promise<unknown> => fetchCaller.get(SEARCH_SUGGEST, {params: {query}}),
  /** The back end counts pages from 0. */
  cases: ({keyword, page, limit}: CaseQuery): Promise<{cantleData?: CasePart} | null> =>
    fetchCaller.get(SEARCH_SEARCH, {
      params: {channel: 'CANTLE', page: page - 1, size: limit, keywords: keyword},
    }),
};
