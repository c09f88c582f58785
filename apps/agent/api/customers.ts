import type {Id} from '@library/core/id';
import {agency} from './client';
import type {ListAnswer, Paging, Period, Sorting, Value} from './lists';

/** A customer's company. Today's figures have field names of their own, those of a period have the others. */
export type AgentCustomerRow = {
  companyId: Id;
  companyName?: string;
  /** Whether the user follows the customer. */
  top?: boolean;
  totalBalance?: Value;
  advertiserCompanyYesCost?: Value;
  advertiserCompanyYesCashCost?: Value;

  advertiserCompanyTodayCost?: Value;
  advertiserCompanyTodayConvertCnt?: Value;
  advertiserCompanyTodayCostPerConvert?: Value;
  advertiserCompanyTodayClickCnt?: Value;
  advertiserCompanyTodayCostPerClick?: Value;
  advertiserCompanyTodayClickRatio?: Value;
  advertiserCompanyTodayShowCnt?: Value;
  advertiserCompanyTodayCostPerThousandShow?: Value;

  advertiserCompanyCost?: Value;
  advertiserCompanyConvertCnt?: Value;
  /** The cost of a conversion, in spite of the name. */
  advertiserCompanyAvgConvertCnt?: Value;
  advertiserCompanyClickCnt?: Value;
  advertiserCompanyAvgClickCost?: Value;
  advertiserCompanyClickRate?: Value;
  advertiserCompanyShowCnt?: Value;
  advertiserCompanyAvgShowCost?: Value;
};

export type CustomerQuery = Paging & Sorting & {companyId?: Id; optimizerAccountType?: string};
type ById = {companyId: Id};

const path = '/optimize/adv-company-manage/company-list';

export const customerApis = {
  customerRealtimeList: agency.operation<CustomerQuery, ListAnswer<AgentCustomerRow>>(`${path}/realtime/`),
  customerHistoryList: agency.operation<CustomerQuery & Period, ListAnswer<AgentCustomerRow>>(
    `${path}/history/`,
  ),
  /** Follows a customer. */
  customerAdd: agency.operation<ById>(`${path}/top/add/`),
  customerDelete: agency.operation<ById>(`${path}/top/delete/`),
};
