import {lazyPage, type PageName, type RouteTable} from '@library/core/navigation';
import type {CustomerId} from './api/customers';
import type {RelationGroupValue} from './report/relationGroup';

declare global {
  interface CrmRoutes {
    /** `biz_line` is the tab that opens first. */
    AccountList: {customer_id: CustomerId; biz_line: number};
    AccountSearchList: {customer_id: CustomerId};
    ContractList: {customerId: CustomerId};
    /** Shows the result of the last report. `onSaved` is called if the user insists on it. */
    CustomerAddResult: {onSaved: () => void};
    RelationGroupAdd: {
      /** The customer that is being reported, as far as it is known. */
      customer_id: CustomerId | undefined;
      customer_name: string;
      customer_type_name: string;
      relationGroup: RelationGroupValue;
      onChosen: (group: RelationGroupValue) => void;
    };
  }
}

// Pages are loaded when they are opened, because the host runs this bundle only for its customer lists.
export const routes: RouteTable<'crm'> = {
  CustomerAdd: lazyPage(async () => (await import('./pages/CustomerAdd/CustomerAdd')).CustomerAdd),
  AccountList: lazyPage(async () => (await import('./pages/AccountList/AccountList')).AccountList),
  AccountSearchList: lazyPage(
    async () => (await import('./pages/AccountSearchList/AccountSearchList')).AccountSearchList,
  ),
  ContractList: lazyPage(async () => (await import('./pages/ContractList/ContractList')).ContractList),
  CustomerAddResult: lazyPage(
    async () => (await import('./pages/CustomerAddResult/CustomerAddResult')).CustomerAddResult,
  ),
  CustomerDetail: lazyPage(
    async () => (await import('./pages/CustomerDetail/CustomerDetail')).CustomerDetail,
  ),
  CustomerList: lazyPage(async () => (await import('./pages/CustomerList/CustomerList')).CustomerList),
  CustomerSearch: lazyPage(
    async () => (await import('./pages/CustomerSearch/CustomerSearch')).CustomerSearch,
  ),
  RelationGroupAdd: lazyPage(
    async () => (await import('./pages/RelationGroupAdd/RelationGroupAdd')).RelationGroupAdd,
  ),
};

export const titles: Readonly<Record<string, string>> = {
  AccountList: '账户详情',
  AccountSearchList: '账户搜索',
  ContractList: '全部合同',
  CustomerAdd: '报备客户',
  CustomerAddResult: '报备结果',
  CustomerDetail: '客户详情',
  CustomerList: '客户列表',
  CustomerSearch: '客户搜索',
  RelationGroupAdd: '添加关联组',
} satisfies Record<PageName<'crm'>, string>;
