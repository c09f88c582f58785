import type {Id} from '@library/core/id';
import {lazyPage, type RouteTable} from '@library/core/navigation';

/** Parameters from another page. The time makes them new even if the ids are the same. */
type HandOver<Scope> = Scope & {timeStamp: number};
export type CompanyScope = {companyId: Id; customerName: string};

declare global {
  interface AgentRoutes {
    /** The accounts of all customers, or of one. */
    AccountList: {account?: HandOver<CompanyScope>} | void;
    AccountDetail: {advId: Id};
    CustomerList: void;
    CustomerDetail: {companyId: Id};
    /** The plans of the accounts that cost most, or those of one customer or account. */
    PlanList: {plan?: HandOver<CompanyScope | {advertiserId: Id; advName: string}>} | void;
    PlanDetail: {adId: Id};
    SearchList: void;
  }
}

export const routes: RouteTable<'agent'> = {
  AccountDetail: lazyPage(async () => (await import('./pages/AccountDetail/AccountDetail')).AccountDetail),
  AccountList: lazyPage(async () => (await import('./pages/AccountList/AccountList')).AccountList),
  CustomerDetail: lazyPage(
    async () => (await import('./pages/CustomerDetail/CustomerDetail')).CustomerDetail,
  ),
  CustomerList: lazyPage(async () => (await import('./pages/CustomerList/CustomerList')).CustomerList),
  PlanDetail: lazyPage(async () => (await import('./pages/PlanDetail/PlanDetail')).PlanDetail),
  PlanList: lazyPage(async () => (await import('./pages/PlanList/PlanList')).PlanList),
  SearchList: lazyPage(async () => (await import('./pages/SearchList/SearchList')).SearchList),
};
