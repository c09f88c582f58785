import type {ComponentType} from 'react';
import {
  type CustomerQuery,
  getCustomerCooperateList,
  getCustomerPrivateList,
  type LocalCustomerItem,
} from '../api/customers';
import {CustomerPrivateItem, type CustomerPrivateItemProps} from './CustomerPrivateItem';

/** A tab of the customers, with its search. */
export type SearchPageConfig = {
  name: string;
  /** Also the name of its search history. */
  key: string;
  /** Draws a found customer. */
  Component: ComponentType<CustomerPrivateItemProps>;
  fetch: (
    keyword: string,
    pageNumber?: number,
    pageSize?: number,
  ) => ReturnType<typeof getCustomerPrivateList>;
  /** The field whose values are suggested while typing. */
  searchName: keyof LocalCustomerItem;
};

const searchIn =
  (
    list: (asked: string | CustomerQuery) => ReturnType<typeof getCustomerPrivateList>,
  ): SearchPageConfig['fetch'] =>
  (companyName, pageNumber, pageSize) =>
    list(pageNumber && pageSize ? {companyName, pageNumber, pageSize} : companyName);

const common = {Component: CustomerPrivateItem, searchName: 'companyName'} as const;

export const privateCustomers: SearchPageConfig = {
  ...common,
  name: '客户私海',
  key: 'customer_private',
  fetch: searchIn(getCustomerPrivateList),
};
export const cooperatingCustomers: SearchPageConfig = {
  ...common,
  name: '合作客户',
  key: 'customer_cooperate',
  fetch: searchIn(getCustomerCooperateList),
};
